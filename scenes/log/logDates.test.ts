import {expect, test} from 'vitest'
import {formatExecutedAt, parseLogDay} from './logDates'

const morning = new Date(2026, 5, 9, 7, 5, 3).getTime()

test.each([
  ['a date', '2026-06-09'],
  ['a date without hyphens', '20260609'],
  ['a timestamp', String(morning)],
])('accepts the day of a run as %s', (_case, day) => {
  expect(parseLogDay(day)).toEqual({number: '9', month: 'device_manage_jun'})
})

test.each([
  ['milliseconds', morning],
  ['seconds', morning / 1000],
])('accepts the time of a run in %s', (_unit, time) => {
  expect(formatExecutedAt(time)).toBe('07:05:03')
})
