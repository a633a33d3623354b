import {NO_ACCESS} from '@app/runtime/errors/errorCode'
import {delay} from '@app/runtime/utils/timing'
import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {useRetryOnce} from './useRetryOnce'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const connectionLoss = {code: ''}
const HOUR = 3_600_000

/** Sends a change whose first request stays unanswered until `failRequest` is called. A second request succeeds. */
function sendChange() {
  const {result, unmount} = renderHook(useRetryOnce)
  let rejectFirst = (_failure: unknown) => {}
  const firstRequest = new Promise<string>((_, reject) => {
    rejectFirst = reject
  })
  const send = vi.fn(async () => 'retried').mockReturnValueOnce(firstRequest)
  const outcome = result.current(send).catch(failure => failure)
  return {
    send,
    /** Result of the change, or the error with which it failed. */
    outcome,
    failRequest: (failure: unknown) => act(async () => rejectFirst(failure)),
    sendNewerChange: () => void result.current(async () => 'newer'),
    leaveScreen: unmount,
  }
}

test.each([
  ['a lost connection', 0],
  ['a timeout', 30_000],
])('retries a change after %s', async (_case, durationMs) => {
  const {send, outcome, failRequest} = sendChange()
  vi.advanceTimersByTime(durationMs)
  await failRequest(connectionLoss)
  expect(await outcome).toBe('retried')
  expect(send).toHaveBeenCalledTimes(2)
})

test('waits for a slow retry, which could otherwise undo the next change', async () => {
  const {send, outcome, failRequest} = sendChange()
  send.mockImplementationOnce(async () => {
    await delay(25_000)
    return 'retried late'
  })
  await failRequest(connectionLoss)
  await vi.advanceTimersByTimeAsync(25_000)
  expect(await outcome).toBe('retried late')
})

test("doesn't retry a change that the server has refused", async () => {
  const {send, outcome, failRequest} = sendChange()
  const refusal = {code: NO_ACCESS}
  await failRequest(refusal)
  expect(await outcome).toBe(refusal)
  expect(send).toHaveBeenCalledOnce()
})

test.each<[string, (change: ReturnType<typeof sendChange>) => void]>([
  ['the phone was asleep in the meantime', () => void vi.advanceTimersByTime(8 * HOUR)],
  ['the user has left the screen', change => change.leaveScreen()],
  ['the user has made another change', change => change.sendNewerChange()],
])("doesn't retry a change after a lost connection if %s", async (_case, happen) => {
  const change = sendChange()
  happen(change)
  await change.failRequest(connectionLoss)
  expect(await change.outcome).toBe(connectionLoss)
  expect(change.send).toHaveBeenCalledOnce()
})
