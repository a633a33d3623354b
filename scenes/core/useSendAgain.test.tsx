import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {useSendAgain} from './useSendAgain'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

type Page = ReturnType<typeof renderHook<ReturnType<typeof useSendAgain>, void>>
const cut = {code: ''}

test.each<[string, number, unknown, (page: Page) => void]>([
  ['a lost connection', 2, cut, () => {}],
  ['a timeout', 2, cut, () => void vi.advanceTimersByTime(30_100)],
  ['an error response', 1, {code: 12100}, () => {}],
  ['a night in which the phone was asleep', 1, cut, () => void vi.advanceTimersByTime(8 * 3_600_000)],
  ['the user has left the screen', 1, cut, page => page.unmount()],
  ['a newer change', 1, cut, page => void page.result.current(async () => {})],
])('after %s, a change has been sent %i times', async (_case, times, failure, meanwhile) => {
  const page = renderHook(useSendAgain)
  let fail = (_failure: unknown) => {}
  const send = vi.fn(async () => {})
  send.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
  const sent = page.result.current(send).catch(failure => failure)
  meanwhile(page)
  await act(async () => fail(failure))
  expect(await sent).toBe(times === 2 ? undefined : failure)
  expect(send).toHaveBeenCalledTimes(times)
})
