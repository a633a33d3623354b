import {afterEach, expect, test, vi} from 'vitest'
import {getLocalHours, getUTCHours, isToday, isYesterday, prefixZero} from './dates'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['Asia/Kolkata', {local: [14, 45], utc: [3, 45]}],
  ['Asia/Kathmandu', {local: [15, 0], utc: [3, 30]}],
  ['America/New_York', {local: [4, 15], utc: [14, 15]}],
  ['UTC', {local: [9, 15], utc: [9, 15]}],
])('converts 9:15 between UTC and local time in %s', (zone, {local, utc}) => {
  vi.stubEnv('TZ', zone)
  vi.useFakeTimers({now: Date.UTC(2026, 0, 15, 12)})
  expect(getLocalHours(9, 15)).toEqual(local)
  expect(getUTCHours(9, 15)).toEqual(utc)
})

test('starts a new day at local midnight, also at the end of a month', () => {
  vi.stubEnv('TZ', 'America/New_York')
  vi.useFakeTimers({now: new Date(2026, 2, 1, 0, 5)})
  expect(isYesterday(new Date(2026, 1, 28, 23, 59))).toBe(true)
})

test('compares the whole date with today, not only the day of the month', () => {
  vi.useFakeTimers({now: new Date(2026, 2, 1, 0, 5)})
  expect(isToday(new Date(2026, 1, 1, 0, 5))).toBe(false)
  expect(isToday(new Date(2026, 2, 1, 23, 55))).toBe(true)
})

test("a missing time isn't today", () => {
  expect(isToday(undefined)).toBe(false)
})

test.each([
  ['pads a number to two digits by default', 7, undefined, '07'],
  ['keeps only the last digits of a longer number', 123, undefined, '23'],
  ['pads a number to the given length', 5, 3, '005'],
])('%s', (_case, value, length, text) => expect(prefixZero(value, length)).toBe(text))
