import {expect, test} from 'vitest'
import {getNextPollStep, type PayResultResponse, type PollAttempt} from './getNextPollStep'

const lastAttempt: PollAttempt = {orderNo: 'A', count: 8, followed: []}
const shipped: PayResultResponse = {shipStatus: '1'}

test('keeps polling a shipped order until the last attempt, because a new order may still replace it', () => {
  const attemptBefore = {...lastAttempt, count: 7}
  expect(getNextPollStep(attemptBefore, shipped)).toEqual(lastAttempt)
})

test.each<[string, PayResultResponse | null, string]>([
  ['succeeds if the order is shipped', shipped, 'success'],
  ['reports a missing delivery if the order is paid but not shipped', {checkStatus: 1}, 'unship'],
  ['fails without data', null, 'fail'],
])('the last attempt %s', (_case, response, result) => {
  expect(getNextPollStep(lastAttempt, response)).toBe(result)
})

test('starts again with the order that replaced the first one', () => {
  const next = getNextPollStep(lastAttempt, {redirect: 1, newOrderNo: 'B'})
  expect(next).toEqual({orderNo: 'B', count: 1, followed: ['A']})
})

test('ends as soon as an order that replaced another is shipped', () => {
  expect(getNextPollStep({orderNo: 'B', count: 1, followed: ['A']}, shipped)).toBe('success')
})

test("doesn't return to an earlier order if two orders redirect to each other", () => {
  const next = getNextPollStep({orderNo: 'B', count: 1, followed: ['A']}, {redirect: 1, newOrderNo: 'A'})
  expect(next).toEqual({orderNo: 'B', count: 2, followed: ['A']})
})
