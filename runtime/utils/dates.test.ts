import {afterEach, expect, test, vi} from 'vitest'
import {getLocalHours, getUTCHours, isToday, isYesterday, prefixZero} from './dates'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['Asia/Kolkata', [14, 45], [3, 45]],
  ['Asia/Kathmandu', [15, 0], [3, 30]],
  ['America/New_York', [4, 15], [14, 15]],
  ['UTC', [9, 15], [9, 15]],
])('converts 9:15 between UTC and local time in %s', (zone, local, utc) => {
  vi.stubEnv('TZ', zone)
  vi.useFakeTimers({now: Date.UTC(2026, 0, 15, 12)})
  expect(getLocalHours(9, 15)).toEqual(local)
  expect(getUTCHours(9, 15)).toEqual(utc)
})

test('starts a new day at local midnight, also at the end of a month', () => {
  vi.useFakeTimers({now: new Date(2026, 2, 1, 0, 5)})
  expect(isYesterday(new Date(2026, 1, 28, 23, 59))).toBe(true)
  expect(isToday(new Date(2026, 1, 1, 0, 5))).toBe(false)
  expect(isToday(undefined)).toBe(false)
})

test.each([
  [7, undefined, '07'],
  [123, undefined, '23'],
  [5, 3, '005'],
])('%s padded to %s characters is %s', (value, length, text) => expect(prefixZero(value, length)).toBe(text))
