import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {fetchAppStoreAvailability, fetchAppStoreState, fetchIsNewAppleIdAtStart} from './appStore'

/** Simulates a phone whose host app refuses to check for promotional prices and for the sandbox. */
function simulateFailingChecks() {
  const phone = simulatePhone()
  phone.breakHost({'pay/supportPromotion': 'refused', 'pay/receipt': 'refused'})
  return phone
}

test('treats a failed App Store check as "no", whatever the other checks return', async () => {
  simulateFailingChecks()
  // `appleFlag` is the result of a check that works: plans can be bought in the App Store.
  expect(await fetchAppStoreState()).toMatchObject({appleFlag: 1, supportApplePromotion: false, isSandBox: false})
})

test('keeps selling in the App Store if a later check fails', async () => {
  const phone = simulatePhone()
  await fetchAppStoreAvailability()
  phone.breakHost({'pay/supportApplePay': 'refused'})
  expect(await fetchAppStoreAvailability()).toMatchObject({appleFlag: 1})
})

test('logs each failed App Store check', async () => {
  const phone = simulateFailingChecks()
  await fetchAppStoreState()
  const errors = phone.records('f_error_msg_report').map(({error_message}) => JSON.parse(String(error_message)))
  expect(errors.map(({vasGoodsErrorType}) => vasGoodsErrorType).sort()).toEqual([
    'Failed to check Apple promotion eligibility',
    'Failed to check sandbox account status',
  ])
})

test('logs how long the purchase list takes at startup, but not for each order', async () => {
  const phone = simulatePhone()
  const getDurationLogs = () =>
    phone.records().filter(({request_url}) => request_url === 'pay/getApplePayAllPurchaseInfo')
  // Each order fetches this state, which includes the purchase list.
  await fetchAppStoreState()
  expect(getDurationLogs()).toHaveLength(0)
  await fetchIsNewAppleIdAtStart()
  expect(getDurationLogs()).toHaveLength(1)
})
