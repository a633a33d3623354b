import {expect, test} from 'vitest'
import {isPopupDue} from './isPopupDue'

const now = 1_800_000_000_000
const DAY_MS = 86_400_000
const twoDaysAgo = now - 2 * DAY_MS

test('is due if it was never shown', () => {
  expect(isPopupDue(undefined, now)).toBe(true)
})

test.each([
  [
    "isn't due after two days if the interval is three days",
    {popIntervalTimeUnit: 'day', popIntervalTime: 3, popTime: twoDaysAgo, isDue: false},
  ],
  [
    'is due after two days if the interval is 47 hours',
    {popIntervalTimeUnit: 'hour', popIntervalTime: 47, popTime: twoDaysAgo, isDue: true},
  ],
  [
    'is due after the clock was set back by more than the interval',
    {popIntervalTimeUnit: 'day', popIntervalTime: 3, popTime: now + 90 * DAY_MS, isDue: true},
  ],
  [
    "is always due if the interval's unit is unknown",
    {popIntervalTimeUnit: 'week', popIntervalTime: 1, popTime: now, isDue: true},
  ],
  [
    'is never due again if the interval has a unit but no number',
    {popIntervalTimeUnit: 'day', popTime: now - 90 * DAY_MS, isDue: false},
  ],
])('%s', (_case, {isDue, ...times}) => {
  expect(isPopupDue(times, now)).toBe(isDue)
})
