import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {cleanup, fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {registerContainer} from '../../../core/containers'
import {PayBar} from './PayBar'

vi.mock('../../../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  enabledSubscribeTax: true,
}))
await initI18n({tables: planStoreTables}, 'en-US')

/**
 * Signs in a new user who owes sales tax. Each simulated phone has its own user, and the app notices the change with
 * its next request.
 */
function signIn(streetAddress: string) {
  const address = {country: 'US', region: 'California', city: 'Austin', streetAddress, postalCode: '73301'}
  const answers = {'strategy.order.TaxAddressInfoGet': {needTax: true, addressList: [address]}}
  simulatePhone({system: 'android'}).cloud({answers})
}

test('keeps an unsaved billing address after a remount, but not for the next user', async () => {
  const container = registerContainer({enter_from: 'test', params: {}})
  const {wrapper} = createScreen({launchParams: {rnKey: container.key}})
  const openSheet = () =>
    render(<PayBar confirmPay={() => undefined} errorTrackInfo={{v_screen_name: 'shop'}} />, {wrapper})
  signIn('1 Elm')
  openSheet()
  fireEvent.click(await screen.findByText('1 Elm'))
  fireEvent.change(await screen.findByLabelText(/^Street/), {target: {value: '2 Oak'}})
  fireEvent.click(screen.getByRole('checkbox', {name: /Save/}))
  fireEvent.click(screen.getByText('Confirm'))
  await screen.findByText('2 Oak')
  cleanup()
  openSheet()
  expect(screen.getByText('2 Oak')).toBeTruthy()
  cleanup()
  await session.refresh()

  signIn('3 Ash')
  openSheet()
  await screen.findByText('3 Ash')
  expect(screen.queryByText('2 Oak')).toBeNull()
})
