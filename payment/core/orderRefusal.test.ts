import {expect, test} from 'vitest'
import {getRefusalReason, parseRefusedOrder} from './orderRefusal'

test.each([
  [13404, 'unfinished'],
  [13551, 'subscribed'],
  ['13551', 'failed'],
  ['toString', 'failed'],
])('finds the reason of a refusal only for a numeric code: %j', (code, reason) => {
  expect(getRefusalReason(code)).toBe(reason)
})

test.each([
  ['in its data', {data: {orderNo: '7', strategyId: 5}}, {orderNo: '7', strategyId: '5'}],
  ['in its data, which is a JSON string', {data: '{"orderNo":"7"}'}, {orderNo: '7'}],
  [
    'at its top level, which takes precedence',
    {orderNo: '8', data: {orderNo: '7', strategyId: '5'}},
    {orderNo: '8', strategyId: '5'},
  ],
  ['nowhere', {data: 'sorry'}, {}],
  ['nowhere, because there is no response', undefined, {}],
])('finds the order that a refusal names %s', (_case, response, order) => {
  expect(parseRefusedOrder(response)).toEqual(order)
})
