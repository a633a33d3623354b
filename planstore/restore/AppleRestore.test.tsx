import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {planChanges} from '../core/planChanges'
import {AppleRestore} from './AppleRestore'

await initI18n({tables: planStoreTables}, 'en-US')

test.each([
  ['Base', '5550100'],
  ['Kolvetra', 'Account: 5550100'],
] as const)(
  'the screen for project type %s shows the signed-in account and restores purchases',
  async (projectType, account) => {
    const phone = await signIn({system: 'ios'})
    const {unmount} = render(<AppleRestore projectType={projectType} />, {wrapper: createScreen().wrapper})
    await screen.findByText(account)
    fireEvent.click(screen.getByRole('button', {name: 'Restore Purchases'}))
    const heard = vi.fn()
    planChanges.subscribe(heard)
    await waitFor(() => expect(phone.front()?.choices?.[0]?.label).toBe('Restore'))
    // If the user leaves before the restore ends, the other screens must still refetch, or they would keep selling the
    // restored plans.
    unmount()
    phone.choose('Restore')
    await waitFor(() => expect(heard).toHaveBeenCalledWith(''))
  },
)
