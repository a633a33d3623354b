import {afterEach, expect, test, vi} from 'vitest'
import type {Fields} from '../types'
import {createLedger, type DeliveryMode} from './createLedger'
import {createPaymentApi} from './createPaymentApi'

afterEach(() => void vi.useRealTimers())

function openShop() {
  const ledger = createLedger()
  const {methods} = createPaymentApi('ann', ledger)
  const ask = (method: string, data: Fields = {}) => methods[method]?.(data, {}) as Fields
  const order = (deviceId: string, goodsId = 'desk-month', more: Fields = {}) =>
    ask('strategy.order.CreateOrder', {deviceId, goodsList: [{goodsId}], payAppId: '1', ...more})
  return {ledger, ask, order}
}

const NOT_FOR_SALE = 13405
const HAS_UNPAID_ORDER = 13404
const ALREADY_SUBSCRIBED = 13551

test('a camera can only have one unpaid order', () => {
  const {order} = openShop()
  expect(order('camera')).toEqual({orderNo: '9100', finalAmount: 3.99})
  expect(() => order('camera')).toThrow(expect.objectContaining({code: HAS_UNPAID_ORDER, data: {orderNo: '9100'}}))
  expect(order('other camera')).toMatchObject({orderNo: '9101'})
})

test('a camera can only have one renewing plan, which the user can replace', () => {
  const {ledger, order} = openShop()
  order('camera')
  ledger.pay('9100', 't1')
  expect(() => order('camera')).toThrow(expect.objectContaining({code: ALREADY_SUBSCRIBED, data: {orderNo: '9100'}}))
  expect(order('camera', 'desk-year', {strategyId: '1'})).toMatchObject({orderNo: '9101'})
})

test('returns the data of every other refusal as a JSON string', () => {
  const {order} = openShop()
  order('camera')
  expect(() => order('camera')).toThrow(expect.objectContaining({data: {orderNo: '9100'}}))
  expect(() => order('camera')).toThrow(expect.objectContaining({data: '{"orderNo":"9100"}'}))
})

test('only sells known goods', () => {
  const {order} = openShop()
  expect(() => order('camera', 'unknown')).toThrow(expect.objectContaining({code: NOT_FOR_SALE}))
})

test('a canceled order is still charged, but only once, and nothing is delivered', () => {
  const {ledger, ask, order} = openShop()
  order('camera')
  ask('strategy.order.CloudStorageOrderCancel', {orderNo: '9100'})
  for (const transactionId of ['t1', 't2']) ledger.pay('9100', transactionId)
  expect(ledger.orders).toMatchObject([{state: 'cancelled', charges: 1}])
  expect(ask('strategy.pay.GetPayResult', {orderNo: '9100'})).toMatchObject({newOrderNo: ''})
  expect(order('camera')).toMatchObject({orderNo: '9101'})
})

test.each<[DeliveryMode, unknown[]]>([
  ['atOnce', ['9100']],
  ['later', ['9100']],
  ['never', []],
  ['moved', ['9101']],
])('with delivery "%s", an order is charged once and delivered at most once', (delivery, delivered) => {
  vi.useFakeTimers()
  const {ledger, ask, order} = openShop()
  const heard: string[] = []
  ledger.onDelivered(({orderNo}) => heard.push(orderNo))
  ask('workbench.ledger.Set', {delivery})
  order('camera')
  for (const transactionId of ['t1', 't1', 't2']) ask('workbench.ledger.Pay', {orderNo: '9100', transactionId})
  vi.advanceTimersByTime(3000)
  expect(heard).toEqual(delivered)
  expect(ledger.orders.reduce((sum, {charges}) => sum + charges, 0)).toBe(1)
  const {checkStatus, redirect, newOrderNo} = ask('strategy.pay.GetPayResult', {orderNo: '9100'})
  expect([Number(checkStatus), Number(redirect), newOrderNo]).toEqual(
    delivery === 'moved' ? [0, 1, '9101'] : [1, 0, ''],
  )
})
