import {expect, test} from 'vitest'
import type {PopupTimes} from '../../core/businessStore'
import {popupDue} from './popupDue'

const now = 1_800_000_000_000
const DAY = 86_400_000
test.each<[string, PopupTimes | undefined, boolean]>([
  ['never shown', undefined, true],
  [
    'shown two days ago, due every three days',
    {popIntervalTimeUnit: 'day', popIntervalTime: 3, popTime: now - 2 * DAY},
    false,
  ],
  [
    'shown two days ago, due every 47 hours',
    {popIntervalTimeUnit: 'hour', popIntervalTime: 47, popTime: now - 2 * DAY},
    true,
  ],
  ['an unknown unit', {popIntervalTimeUnit: 'week' as 'day', popIntervalTime: 1, popTime: now}, true],
  ['a unit without a number', {popIntervalTimeUnit: 'day', popTime: now - 90 * DAY}, false],
])('%s', (_case, times, due) => {
  expect(popupDue(times, now)).toBe(due)
})
