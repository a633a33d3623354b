import {expect, test} from 'vitest'
import {getNextPollStep, type PollAttempt} from './getNextPollStep'

test('polls an order until its last attempt, and one that replaced it only until it is shipped', () => {
  let now: PollAttempt = {orderNo: 'A', count: 1, followed: []}
  for (let count = 2; count <= 8; count++) {
    now = getNextPollStep(now, {shipStatus: '1'}) as PollAttempt
    expect(now.count).toBe(count)
  }
  expect(getNextPollStep(now, {shipStatus: '1'})).toBe('success')
  expect(getNextPollStep(now, {checkStatus: 1})).toBe('unship')
  expect(getNextPollStep(now, null)).toBe('fail')

  const toB = getNextPollStep(now, {redirect: 1, newOrderNo: 'B'}) as PollAttempt
  expect(toB).toEqual({orderNo: 'B', count: 1, followed: ['A']})
  expect(getNextPollStep(toB, {shipStatus: 1})).toBe('success')
  // The orders redirect to each other, so A isn't polled again.
  expect(getNextPollStep(toB, {redirect: 1, newOrderNo: 'A'})).toMatchObject({orderNo: 'B', count: 2})
})
