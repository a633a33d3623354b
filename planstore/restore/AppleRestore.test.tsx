import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, onTestFinished, test, vi} from 'vitest'
import {planChanges} from '../core/planChanges'
import {AppleRestore} from './AppleRestore'

await initI18n({tables: planStoreTables}, 'en-US')

const designs = [
  ['standard design', {projectType: 'Base', account: '5550100'}],
  ['partner design', {projectType: 'Kolvetra', account: 'Account: 5550100'}],
] as const

test.each(designs)("shows the user's account in the %s", async (_design, {projectType, account}) => {
  await signIn({system: 'ios'})
  render(<AppleRestore projectType={projectType} />, {wrapper: createScreen().wrapper})
  await screen.findByText(account)
})

test.each(designs)(
  'has all plans refetched after a restore, even if the user has left the screen: %s',
  async (_design, {projectType}) => {
    const phone = await signIn({system: 'ios'})
    const onPlanChange = vi.fn()
    onTestFinished(planChanges.subscribe(onPlanChange))
    const {unmount} = render(<AppleRestore projectType={projectType} />, {wrapper: createScreen().wrapper})
    fireEvent.click(await screen.findByRole('button', {name: 'Restore Purchases'}))
    await waitFor(() => expect(phone.calls('pay/restorePurchase')).toHaveLength(1))
    unmount()
    await waitFor(() => phone.choose('Restore'))
    const anyPlan = ''
    await waitFor(() => expect(onPlanChange).toHaveBeenCalledWith(anyPlan))
  },
)
