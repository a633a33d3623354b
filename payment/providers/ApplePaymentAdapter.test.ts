import {settings} from '@app/runtime/edition/settings'
import {lostRequest} from '@app/workbench/cloud/responses'
import type {Phone} from '@app/workbench/host/createPhone'
import {charge} from '@app/workbench/host/payment/ledger'
import {completePendingPurchases, createOrder, payAppIds, setPaymentConfig} from '@app/workbench/test/payments'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import type {PaymentOrderInfo} from '../core/types'
import {PaymentMiddleware} from '../pipeline/PaymentMiddleware'

beforeEach(() => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']})
  setPaymentConfig()
})
afterEach(async () => {
  await completePendingPurchases()
  vi.useRealTimers()
})

const GET_PAY_RESULT = 'strategy.pay.GetPayResult'
const APP_STORE_FAILED = 0
const APP_STORE_BOUGHT = 1
/** Time in which the server is asked ten times whether an order is paid. */
const POLLING_MS = 10_000

const sendNotice = (phone: Phone, status: number, originalTransactionId?: string) =>
  phone.send('ADD_SERVICE_NOTICE', {type: 'applePayNotice', status, originalTransactionId})

const pay = (orderNo: string, orderInfo: PaymentOrderInfo = {appleGoodsId: 'basic.month'}) =>
  new PaymentMiddleware().run({
    config: {
      orderId: orderNo,
      payAppId: payAppIds.appStore,
      returnRnInfo: {moduleKey: 'protect-rn', moduleName: 'PayResult'},
    },
    orderInfo,
  })

/** Starts a purchase, and closes the App Store without an outcome. The test sends the notice about it later. */
async function startPurchase(phone: Phone, deviceId?: string) {
  const {orderNo} = await createOrder(phone, {payAppId: payAppIds.appStore, deviceId})
  const onBought = vi.fn()
  const onFailed = vi.fn()
  pay(orderNo).then(onBought, onFailed)
  await vi.waitFor(() => expect(phone.front()?.component).toBe('App Store'))
  phone.back()
  return {orderNo, onBought, onFailed}
}

/** Returns the order whose result page is open. */
function getShownOrder(phone: Phone): string | undefined {
  const page = phone.front()
  return page?.component === 'PayResult' ? JSON.parse(String(page.params.ext)).payOrderNo : undefined
}

test('shows the result of a purchase that the App Store reports as failed, once its payment is found', async () => {
  const phone = simulatePhone()
  const {orderNo, onBought} = await startPurchase(phone)
  const transactionId = await charge(phone, orderNo)
  const notKnownYet = {checkStatus: 0}
  phone.cloud({answers: {[GET_PAY_RESULT]: notKnownYet}})
  sendNotice(phone, APP_STORE_FAILED, transactionId)
  await vi.waitFor(() => expect(phone.requests('strategy.pay.GetTxOrderInfo')).toHaveLength(1))
  expect(onBought).not.toHaveBeenCalled()
  // Now the server finds the payment.
  phone.cloud({answers: {}})
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce())
  expect(getShownOrder(phone)).toBe(orderNo)
})

test('rejects a purchase that the App Store reports as failed, if the server finds no payment', async () => {
  const phone = simulatePhone()
  const {onFailed} = await startPurchase(phone)
  sendNotice(phone, APP_STORE_FAILED, 'unknown transaction')
  await vi.advanceTimersByTimeAsync(POLLING_MS)
  expect(onFailed).toHaveBeenCalledOnce()
  expect(getShownOrder(phone)).toBeUndefined()
})

test('shows the result of a purchase that the App Store reports as failed, if its lookup fails', async () => {
  const phone = simulatePhone()
  const {orderNo} = await startPurchase(phone)
  const transactionId = await charge(phone, orderNo)
  const notKnownYet = {checkStatus: 0}
  phone.cloud({answers: {[GET_PAY_RESULT]: notKnownYet, 'strategy.pay.GetTxOrderInfo': lostRequest}})
  sendNotice(phone, APP_STORE_FAILED, transactionId)
  await vi.waitFor(() => expect(getShownOrder(phone)).toBe(orderNo))
})

// The purchases below are for different cameras, because the server accepts only one unpaid order for each.

test('shows the result of the purchase that was paid while an earlier one is still pending', async () => {
  const phone = simulatePhone()
  const earlier = await startPurchase(phone, 'camera1')
  const paid = await startPurchase(phone, 'camera2')
  const transactionId = await charge(phone, paid.orderNo)
  sendNotice(phone, APP_STORE_BOUGHT, transactionId)
  await vi.advanceTimersByTimeAsync(POLLING_MS)
  expect(getShownOrder(phone)).toBe(paid.orderNo)
  expect(earlier.onBought).not.toHaveBeenCalled()
  expect(earlier.onFailed).not.toHaveBeenCalled()
})

test('takes a failure for that of the newest purchase if several are pending', async () => {
  const phone = simulatePhone()
  const earlier = await startPurchase(phone, 'camera1')
  const newest = await startPurchase(phone, 'camera2')
  // Without a transaction, the notice doesn't say which purchase it is about.
  sendNotice(phone, APP_STORE_FAILED)
  await vi.advanceTimersByTimeAsync(POLLING_MS)
  expect(newest.onFailed).toHaveBeenCalledOnce()
  expect(earlier.onFailed).not.toHaveBeenCalled()
})

test('rejects a purchase at once if the host refuses it', async () => {
  const phone = simulatePhone()
  phone.breakHost({'pay/action': 'refused'})
  const {orderNo} = await createOrder(phone, {payAppId: payAppIds.appStore})
  await expect(pay(orderNo)).rejects.toMatchObject({
    payment_error: 'payment_sdk_payError',
    error_info: {type: 'applePayNotice', msg: 'simulated host error'},
  })
})

test('shows the result of a purchase that the host has refused but the App Store completes', async () => {
  const phone = simulatePhone()
  phone.breakHost({'pay/action': 'refused'})
  const {orderNo} = await createOrder(phone, {payAppId: payAppIds.appStore})
  await expect(pay(orderNo)).rejects.toBeDefined()
  const transactionId = await charge(phone, orderNo)
  sendNotice(phone, APP_STORE_BOUGHT, transactionId)
  await vi.waitFor(() => expect(getShownOrder(phone)).toBe(orderNo))
})

test('sends the App Store the promotional offer that the server signed', async () => {
  const phone = simulatePhone()
  const goodsId = 'desk-year'
  const newOrder = {payAppId: payAppIds.appStore, goodsId, needIdentifier: true}
  const {orderNo, appleSign: signedOffer} = await createOrder(phone, newOrder)
  const appleGoodsId = 'plus.year'
  void pay(orderNo, {
    appleGoodsId,
    ApplePromotion: signedOffer,
    ApplePromotionDecryptKey: settings.planStoreSalt,
  })
  await vi.waitFor(() => expect(phone.front()?.component).toBe('App Store'))
  // The server has encrypted these two fields of the signed offer.
  const decryptedFields = {keyIdentifier: 'WORKBENCH1', offerCode: `${goodsId}.first-year`}
  expect(phone.front()?.params).toMatchObject({
    productId: appleGoodsId,
    quantity: '1',
    offerInfo: {...signedOffer, ...decryptedFields},
  })
})
