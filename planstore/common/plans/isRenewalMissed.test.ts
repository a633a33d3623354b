import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {isRenewalMissed} from './isRenewalMissed'

beforeEach(() => void vi.useFakeTimers({now: new Date('2026-06-10T12:00:00'), toFake: ['Date']}))
afterEach(() => void vi.useRealTimers())

const threeDaysAgo = Date.UTC(2026, 5, 7)

test.each([
  ['the day before yesterday', '2026/06/08'],
  ['a past timestamp in milliseconds', threeDaysAgo],
  ['a past timestamp as a string', String(threeDaysAgo)],
])('a renewal was missed if its date is %s', (_case, date) => {
  expect(isRenewalMissed(date)).toBe(true)
})

test.each([
  ['tomorrow', '2026/06/11'],
  ['yesterday, as the payment may still arrive', '2026/06/09'],
  ['in a format that may start with the day or the month', '05-07-2026'],
  ['in such a format without separators', '05062026'],
  ['a timestamp in seconds, which would be read as a day in 1970', threeDaysAgo / 1000],
  ['not a date', 'soon'],
  ['missing', undefined],
])("a renewal doesn't count as missed if its date is %s", (_case, date) => {
  expect(isRenewalMissed(date)).toBe(false)
})
