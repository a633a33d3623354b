import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {useCountDown} from './useCountDown'

beforeEach(() => void vi.useFakeTimers({now: 0}))
afterEach(() => void vi.useRealTimers())

test('splits the remaining time into days, hours and so on', () => {
  const targetDate = new Date('1970-01-02T03:04:05.006Z')
  const {result} = renderHook(() => useCountDown({targetDate}))
  const [_msLeft, _setTarget, parts] = result.current
  expect(parts).toEqual({days: 1, hours: 3, minutes: 4, seconds: 5, milliseconds: 6})
})

test('counts down to zero, and then stops its timer', () => {
  const {result} = renderHook(() => useCountDown({targetDate: 1500}))
  act(() => void vi.advanceTimersByTime(1000))
  expect(result.current[0]).toBe(500)
  act(() => void vi.advanceTimersByTime(1000))
  expect(result.current[0]).toBe(0)
  expect(vi.getTimerCount()).toBe(0)
})

test('counts down to a new target', () => {
  const {result} = renderHook(() => useCountDown())
  const [_msLeft, setTarget] = result.current
  act(() => setTarget(5000))
  expect(result.current[0]).toBe(5000)
})
