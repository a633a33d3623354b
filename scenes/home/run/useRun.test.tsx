import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import type {RunOutcome} from './getRunOutcome'
import {useRun} from './useRun'

beforeEach(() => {
  mockHost()
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

const failure = {code: 12100}

test.each<[string, () => Promise<RunOutcome>, 'none' | 'error', string, number]>([
  ['a successful run', async () => 'success', 'none', 'success', 1],
  ['a failed command', async () => 'error', 'none', 'error', 1],
  ['nothing to run', async () => 'nothingToRun', 'error', 'none', 0],
  ['a refused request', () => Promise.reject(failure), 'none', 'none', 0],
  ['a refused request shown as an error', () => Promise.reject(failure), 'error', 'error', 1],
])('is idle again after five seconds: %s', async (_case, send, failed, shown, rests) => {
  const onIdle = vi.fn()
  const {result} = renderHook(() => useRun(send, {statusAfterFailure: failed, onIdle}))
  await act(async () => {
    void result.current.run()
  })
  expect(result.current.status).toBe(shown)
  act(() => void vi.advanceTimersByTime(5000))
  expect(result.current.status).toBe('none')
  expect(onIdle).toHaveBeenCalledTimes(rests)
})
