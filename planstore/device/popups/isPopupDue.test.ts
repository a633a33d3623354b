import {expect, test} from 'vitest'
import type {PopupTimes} from '../../core/promotionStorage'
import {isPopupDue} from './isPopupDue'

const now = 1_800_000_000_000
const DAY_MS = 86_400_000
test.each<[string, PopupTimes | undefined, boolean]>([
  ['is due if it was never shown', undefined, true],
  [
    "isn't due after two days if the interval is three days",
    {popIntervalTimeUnit: 'day', popIntervalTime: 3, popTime: now - 2 * DAY_MS},
    false,
  ],
  [
    'is due after two days if the interval is 47 hours',
    {popIntervalTimeUnit: 'hour', popIntervalTime: 47, popTime: now - 2 * DAY_MS},
    true,
  ],
  [
    "is always due if the interval's unit is unknown",
    {popIntervalTimeUnit: 'week' as 'day', popIntervalTime: 1, popTime: now},
    true,
  ],
  [
    'is never due again if the interval has a unit but no number',
    {popIntervalTimeUnit: 'day', popTime: now - 90 * DAY_MS},
    false,
  ],
])('%s', (_case, times, due) => {
  expect(isPopupDue(times, now)).toBe(due)
})
