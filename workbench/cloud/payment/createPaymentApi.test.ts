import {afterEach, expect, test, vi} from 'vitest'
import type {Fields} from '../types'
import {createLedger, DELIVERY_DELAY_MS, type DeliveryMode} from './createLedger'
import {createPaymentApi} from './createPaymentApi'

afterEach(() => void vi.useRealTimers())

function openShop() {
  const ledger = createLedger()
  const {methods} = createPaymentApi('ann', ledger)
  const ask = (method: string, data: Fields = {}) => methods[method]?.(data, {}) as Fields
  const order = (deviceId: string, goodsId = 'desk-month', more: Fields = {}) =>
    ask('strategy.order.CreateOrder', {deviceId, goodsList: [{goodsId}], payAppId: '1', ...more})
  const deliveredOrders: string[] = []
  ledger.onDelivered(({orderNo}) => deliveredOrders.push(orderNo))
  return {ledger, ask, order, deliveredOrders}
}

const FIRST_ORDER = '9100'
const SECOND_ORDER = '9101'

const NOT_FOR_SALE = 13405
const HAS_UNPAID_ORDER = 13404
const ALREADY_SUBSCRIBED = 13551

test('a camera can only have one unpaid order', () => {
  const {order} = openShop()
  expect(order('camera')).toEqual({orderNo: FIRST_ORDER, finalAmount: 3.99})
  expect(() => order('camera')).toThrow(expect.objectContaining({code: HAS_UNPAID_ORDER, data: {orderNo: FIRST_ORDER}}))
  expect(order('other camera')).toMatchObject({orderNo: SECOND_ORDER})
})

test('a camera can only have one renewing plan, which the user can replace', () => {
  const {ledger, order} = openShop()
  order('camera')
  ledger.pay(FIRST_ORDER, 'transaction')
  expect(() => order('camera')).toThrow(
    expect.objectContaining({code: ALREADY_SUBSCRIBED, data: {orderNo: FIRST_ORDER}}),
  )
  expect(order('camera', 'desk-year', {strategyId: '1'})).toMatchObject({orderNo: SECOND_ORDER})
})

test('returns the data of refusals alternately as an object and as a JSON string', () => {
  const {order} = openShop()
  order('camera')
  expect(() => order('camera')).toThrow(expect.objectContaining({data: {orderNo: FIRST_ORDER}}))
  expect(() => order('camera')).toThrow(expect.objectContaining({data: JSON.stringify({orderNo: FIRST_ORDER})}))
})

test('only sells known goods', () => {
  const {order} = openShop()
  expect(() => order('camera', 'unknown')).toThrow(expect.objectContaining({code: NOT_FOR_SALE}))
})

test('charges a canceled order once, but never delivers it', () => {
  const {ledger, ask, order, deliveredOrders} = openShop()
  order('camera')
  ask('strategy.order.CloudStorageOrderCancel', {orderNo: FIRST_ORDER})
  ledger.pay(FIRST_ORDER, 'first transaction')
  ledger.pay(FIRST_ORDER, 'second transaction')
  expect(ledger.orders).toMatchObject([{state: 'cancelled', charges: 1}])
  expect(deliveredOrders).toEqual([])
})

test('accepts a new order for a camera after the last one was canceled', () => {
  const {ask, order} = openShop()
  order('camera')
  ask('strategy.order.CloudStorageOrderCancel', {orderNo: FIRST_ORDER})
  expect(order('camera')).toMatchObject({orderNo: SECOND_ORDER})
})

/** Orders a plan, and pays for it twice with one transaction and once with another. */
function payRepeatedly(delivery: DeliveryMode) {
  vi.useFakeTimers()
  const shop = openShop()
  shop.ask('workbench.ledger.Set', {delivery})
  shop.order('camera')
  for (const transactionId of ['first', 'first', 'second'])
    shop.ask('workbench.ledger.Pay', {orderNo: FIRST_ORDER, transactionId})
  vi.advanceTimersByTime(DELIVERY_DELAY_MS)
  return shop
}

test.each<DeliveryMode>(['atOnce', 'later', 'never', 'moved'])(
  'charges an order only once, however often it is paid, with delivery "%s"',
  delivery => {
    const charges = payRepeatedly(delivery).ledger.orders.reduce((sum, order) => sum + order.charges, 0)
    expect(charges).toBe(1)
  },
)

test.each<[DeliveryMode, string[]]>([
  ['atOnce', [FIRST_ORDER]],
  ['later', [FIRST_ORDER]],
  ['never', []],
  ['moved', [SECOND_ORDER]],
])('delivers an order at most once, however often it is paid, with delivery "%s"', (delivery, expectedOrders) => {
  expect(payRepeatedly(delivery).deliveredOrders).toEqual(expectedOrders)
})

const paid = {checkStatus: 1, redirect: 0, newOrderNo: ''}
const moved = {checkStatus: 0, redirect: 1, newOrderNo: SECOND_ORDER}

test.each<[DeliveryMode, Fields]>([
  ['atOnce', paid],
  ['later', paid],
  ['never', paid],
  ['moved', moved],
])('reports the payment of an order with delivery "%s"', (delivery, expected) => {
  const {checkStatus, redirect, newOrderNo} = payRepeatedly(delivery).ask('strategy.pay.GetPayResult', {
    orderNo: FIRST_ORDER,
  })
  // The server sends flags as numbers or strings.
  expect({checkStatus: Number(checkStatus), redirect: Number(redirect), newOrderNo}).toEqual(expected)
})

test('delivers an order only after a delay if delivery is "later"', () => {
  vi.useFakeTimers()
  const {ledger, order, deliveredOrders} = openShop()
  order('camera')
  ledger.pay(FIRST_ORDER, 'transaction', 'later')
  vi.advanceTimersByTime(DELIVERY_DELAY_MS - 1)
  expect(deliveredOrders).toEqual([])
  vi.advanceTimersByTime(1)
  expect(deliveredOrders).toEqual([FIRST_ORDER])
})
