import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {useRetryOnce} from './useRetryOnce'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

type Page = ReturnType<typeof renderHook<ReturnType<typeof useRetryOnce>, void>>
const connectionLoss = {code: ''}

test.each<[string, number, unknown, (page: Page) => void]>([
  ['a lost connection', 2, connectionLoss, () => {}],
  ['a timeout', 2, connectionLoss, () => void vi.advanceTimersByTime(30_100)],
  ['an error response', 1, {code: 12100}, () => {}],
  ['a night in which the phone was asleep', 1, connectionLoss, () => void vi.advanceTimersByTime(8 * 3_600_000)],
  ['the user has left the screen', 1, connectionLoss, page => page.unmount()],
  ['a newer change', 1, connectionLoss, page => void page.result.current(async () => {})],
])('after %s, a failed change is sent %i time(s) in total', async (_case, times, failure, meanwhile) => {
  const page = renderHook(useRetryOnce)
  let fail = (_failure: unknown) => {}
  const send = vi.fn(async () => {})
  send.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
  const sent = page.result.current(send).catch(failure => failure)
  meanwhile(page)
  await act(async () => fail(failure))
  expect(await sent).toBe(times === 2 ? undefined : failure)
  expect(send).toHaveBeenCalledTimes(times)
})
