import {act, renderHook} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {useCountDown} from './useCountDown'

afterEach(() => void vi.useRealTimers())

test('counts down to zero and then stops its timer', () => {
  vi.useFakeTimers({now: 0})
  const {result} = renderHook(() => useCountDown({targetDate: 25 * 3_600_000}))
  expect(result.current[2]).toEqual({days: 1, hours: 1, minutes: 0, seconds: 0, milliseconds: 0})
  act(() => result.current[1](Date.now() + 1500))
  act(() => void vi.advanceTimersByTime(2000))
  expect(result.current[0]).toBe(0)
  expect(vi.getTimerCount()).toBe(0)
})
