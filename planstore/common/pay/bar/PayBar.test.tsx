import {initI18n} from '@app/runtime/i18n/initI18n'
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
 * Signs in a new user who owes sales tax and has saved an address. Each simulated phone has its own user, and the app
 * notices the change with its next request.
 */
function switchToUserWithAddress(streetAddress: string) {
  const address = {streetAddress, city: 'Austin', region: 'Texas', postalCode: '73301', country: 'US'}
  const answers = {'strategy.order.TaxAddressInfoGet': {needTax: true, addressList: [address]}}
  simulatePhone({system: 'android'}).cloud({answers})
}

/** Shows the payment bar to a user who has saved "1 Elm", and changes that to "2 Oak" only for this payment. */
async function enterUnsavedAddress() {
  const container = registerContainer({enter_from: 'test', params: {}})
  const {wrapper} = createScreen({launchParams: {rnKey: container.key}})
  const openPayBar = () => render(<PayBar confirmPay={() => {}} errorTrackInfo={{v_screen_name: 'shop'}} />, {wrapper})

  switchToUserWithAddress('1 Elm')
  openPayBar()
  fireEvent.click(await screen.findByText('1 Elm'))
  fireEvent.change(await screen.findByLabelText(/^Street/), {target: {value: '2 Oak'}})
  fireEvent.click(screen.getByRole('checkbox', {name: /Save/}))
  fireEvent.click(screen.getByText('Confirm'))
  await screen.findByText('2 Oak')
  cleanup()
  return {openPayBar}
}

test('starts the next payment in the same container with the unsaved billing address', async () => {
  const {openPayBar} = await enterUnsavedAddress()
  openPayBar()
  expect(screen.getByText('2 Oak')).toBeTruthy()
})

test("doesn't show the unsaved billing address to the next user", async () => {
  const {openPayBar} = await enterUnsavedAddress()
  switchToUserWithAddress('3 Ash')
  openPayBar()
  await screen.findByText('3 Ash')
  expect(screen.queryByText('2 Oak')).toBeNull()
})
