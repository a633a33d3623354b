import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, onTestFinished, test, vi} from 'vitest'
import {planChanges} from '../core/planChanges'
import {AppleRestore} from './AppleRestore'

await initI18n({tables: planStoreTables}, 'en-US')

test.each([
  ['the standard design', {projectType: 'Base', account: '5550100'}],
  ['the partner design', {projectType: 'Kolvetra', account: 'Account: 5550100'}],
] as const)(
  'restores purchases for the account that it shows, even if the user leaves in the meantime: %s',
  async (_design, {projectType, account}) => {
    const phone = await signIn({system: 'ios'})
    const onPlanChange = vi.fn()
    onTestFinished(planChanges.subscribe(onPlanChange))
    const {unmount} = render(<AppleRestore projectType={projectType} />, {wrapper: createScreen().wrapper})
    await screen.findByText(account)
    fireEvent.click(screen.getByRole('button', {name: 'Restore Purchases'}))
    await waitFor(() => expect(phone.calls('pay/restorePurchase')).toHaveLength(1))
    unmount()
    await waitFor(() => phone.choose('Restore'))
    // Other screens have to refetch all plans, or they would keep selling the restored ones.
    await waitFor(() => expect(onPlanChange).toHaveBeenCalledWith(''))
  },
)
