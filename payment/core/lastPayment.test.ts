import {session} from '@app/runtime/session'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {getPaymentInfo, savePaymentInfo} from './lastPayment'

const payment = {config: {orderId: '7', payAppId: '2'}, orderInfo: {num: 1}}

test("stores a user's last payment without secret keys and functions", async () => {
  simulatePhone()
  await savePaymentInfo({
    config: {...payment.config, ToStrategyDetail() {}},
    orderInfo: {...payment.orderInfo, ApplePromotionDecryptKey: 'WORD'},
  })
  expect(await getPaymentInfo()).toEqual(payment)
})

test("doesn't load the payment of another user", async () => {
  simulatePhone()
  await savePaymentInfo(payment)
  // Signs in another user, but keeps the storage.
  simulatePhone()
  expect(await getPaymentInfo()).toBeNull()
})

test('returns null if the stored payment is invalid', async () => {
  simulatePhone()
  await savePaymentInfo(payment)
  localStorage.setItem(`${session.userId}_VasPayment`, '{"config":7}')
  expect(await getPaymentInfo()).toBeNull()
})

test('returns undefined if the host fails to report who is signed in', async () => {
  const phone = simulatePhone()
  await savePaymentInfo(payment)
  phone.refuseNextCall({path: 'common/getUserInfo'})
  // Null would mean that the user has no last payment.
  expect(await getPaymentInfo()).toBeUndefined()
})
