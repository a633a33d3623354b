import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {fetchAppStoreState, fetchIsNewAppleIdAtStart} from './appStore'

test('treats failed App Store checks as "no" and logs them', async () => {
  const phone = simulatePhone()
  phone.host({'pay/supportPromotion': 'refused', 'pay/receipt': 'refused'})
  expect(await fetchAppStoreState()).toMatchObject({appleFlag: 1, supportApplePromotion: false, isSandBox: false})
  const errors = phone.records('f_error_msg_report').map(({error_message}) => JSON.parse(String(error_message)))
  expect(errors.map(({vasGoodsErrorType}) => vasGoodsErrorType).sort()).toEqual([
    'Failed to check Apple promotion eligibility',
    'Failed to check sandbox account status',
  ])
})

test('logs how long the purchase list takes at startup, but not for each order', async () => {
  const phone = simulatePhone()
  const timed = () => phone.records().filter(({request_url}) => request_url === 'pay/getApplePayAllPurchaseInfo')
  await fetchAppStoreState()
  expect(timed()).toHaveLength(0)
  await fetchIsNewAppleIdAtStart()
  expect(timed()).toHaveLength(1)
})
