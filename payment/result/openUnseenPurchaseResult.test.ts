import {charge} from '@app/workbench/host/payment/ledger'
import {createOrder, payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test} from 'vitest'
import {type PaymentStage, savePendingPayment, updatePendingPayment} from '../core/pendingPayments'
import {openUnseenAppStoreResult} from './openUnseenPurchaseResult'

beforeEach(() => setPaymentConfig())

/** Simulates a phone on which a plan has been paid. */
async function payForPlan({payAppId, stage}: {payAppId: string; stage: PaymentStage}) {
  const phone = simulatePhone()
  const {orderNo} = await createOrder(phone, {payAppId})
  await charge(phone, orderNo)
  const returnRnInfo = {moduleKey: 'protect-rn', moduleName: 'PayResult'}
  await savePendingPayment({orderId: orderNo, payAppId, returnRnInfo}, {})
  await updatePendingPayment(orderNo, () => ({stage}))
  return {phone, orderNo}
}

test.each<[string, PaymentStage]>([
  ['was not reported', 'open'],
  ['was reported as refused', 'refused'],
])('opens the result of a paid App Store purchase that %s', async (_case, stage) => {
  const {phone} = await payForPlan({payAppId: payAppIds.appStore, stage})
  expect(await openUnseenAppStoreResult()).toBe(true)
  expect(phone.front()?.component).toBe('PayResult')
})

test('opens the result even if the App Store reports a refusal during the check', async () => {
  const {phone, orderNo} = await payForPlan({payAppId: payAppIds.appStore, stage: 'open'})
  const isOpened = openUnseenAppStoreResult()
  await updatePendingPayment(orderNo, () => ({stage: 'refused'}))
  expect(await isOpened).toBe(true)
  expect(phone.front()?.component).toBe('PayResult')
})

test.each<[string, {payAppId: string; stage: PaymentStage}]>([
  ['an App Store purchase whose result was already shown', {payAppId: payAppIds.appStore, stage: 'told'}],
  ['a card payment, which has a result page anyway', {payAppId: payAppIds.card, stage: 'open'}],
])('ignores %s', async (_case, purchase) => {
  const {phone} = await payForPlan(purchase)
  expect(await openUnseenAppStoreResult()).toBe(false)
  expect(phone.front()).toBeUndefined()
})
