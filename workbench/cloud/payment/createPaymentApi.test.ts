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

test('a camera can only have one unpaid order and one renewing plan', () => {
  const {ledger, order} = openShop()
  const refusal = (act: () => unknown) => {
    try {
      return act()
    } catch (failure) {
      const {code, data} = failure as {code: number; data: unknown}
      return [code, data]
    }
  }
  expect(order('d1')).toEqual({orderNo: '9100', finalAmount: 3.99})
  expect(refusal(() => order('d1'))).toEqual([13404, {orderNo: '9100'}])
  ledger.pay('9100', 't1')
  expect(refusal(() => order('d1'))).toEqual([13551, '{"orderNo":"9100"}'])
  expect(order('d1', 'desk-year', {strategyId: '501'})).toMatchObject({orderNo: '9101'})
  expect(order('d2')).toMatchObject({orderNo: '9102'})
  expect(refusal(() => order('d3', 'unknown'))).toEqual([13405, null])
})

test('a canceled order is still charged, but only once, and nothing is delivered', () => {
  const {ledger, ask, order} = openShop()
  order('d1')
  ask('strategy.order.CloudStorageOrderCancel', {orderNo: '9100'})
  for (const transactionId of ['t1', 't2']) ledger.pay('9100', transactionId)
  expect(ledger.orders).toMatchObject([{state: 'cancelled', charges: 1}])
  expect(ask('strategy.pay.GetPayResult', {orderNo: '9100'})).toMatchObject({newOrderNo: ''})
  expect(order('d1')).toMatchObject({orderNo: '9101'})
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
  order('d1')
  for (const transactionId of ['t1', 't1', 't2']) ask('workbench.ledger.Pay', {orderNo: '9100', transactionId})
  vi.advanceTimersByTime(3000)
  expect(heard).toEqual(delivered)
  expect(ledger.orders.reduce((sum, {charges}) => sum + charges, 0)).toBe(1)
  const {checkStatus, redirect, newOrderNo} = ask('strategy.pay.GetPayResult', {orderNo: '9100'})
  expect([Number(checkStatus), Number(redirect), newOrderNo]).toEqual(
    delivery === 'moved' ? [0, 1, '9101'] : [1, 0, ''],
  )
})
