import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {requestCancelRenew} from './cancelRenewal'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Cancels a renewal while the server reports this status, and waits until polling has ended. */
async function cancelRenewal(cancelStatus: string) {
  const phone = simulatePhone()
  phone.cloud({answers: {'strategy.pay.UnSign': {}, 'strategy.pay.GetUnSignStatus': {cancelStatus}}})
  const cancellation = requestCancelRenew({operateId: '9001', strategyType: 'vipStrategy', strategyId: 1})
  const [[result]] = await Promise.all([Promise.allSettled([cancellation]), vi.advanceTimersByTimeAsync(5000)])
  return {result, statusRequests: phone.requests('strategy.pay.GetUnSignStatus')}
}

test('stops polling once the renewal is canceled', async () => {
  const {result, statusRequests} = await cancelRenewal('success')
  expect(result).toEqual({status: 'fulfilled', value: 'success'})
  expect(statusRequests).toHaveLength(1)
})

test('rejects with the last status if the renewal is not canceled after three requests', async () => {
  const {result, statusRequests} = await cancelRenewal('running')
  expect(result).toEqual({status: 'rejected', reason: 'running'})
  expect(statusRequests).toHaveLength(3)
})
