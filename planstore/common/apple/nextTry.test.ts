import {expect, test} from 'vitest'
import {nextTry, type Try} from './nextTry'

test('polls an order, or the one that replaced it, until it is shipped', () => {
  let now: Try = {orderNo: 'A', count: 1, followed: []}
  for (let count = 2; count <= 8; count++) {
    now = nextTry(now, {shipStatus: '1'}) as Try
    expect(now.count).toBe(count)
  }
  expect(nextTry(now, {shipStatus: '1'})).toBe('success')
  expect(nextTry(now, {checkStatus: 1})).toBe('unship')
  expect(nextTry(now, null)).toBe('fail')

  const toB = nextTry(now, {redirect: 1, newOrderNo: 'B'}) as Try
  expect(toB).toEqual({orderNo: 'B', count: 1, followed: ['A']})
  expect(nextTry(toB, {shipStatus: 1})).toBe('success')
  // The two orders redirect to each other.
  expect(nextTry(toB, {redirect: 1, newOrderNo: 'A'})).toMatchObject({orderNo: 'B', count: 2})
})
