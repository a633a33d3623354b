import {beforeEach, expect, test, vi} from 'vitest'
import {isRenewalMissed} from './isRenewalMissed'

beforeEach(() => void vi.useFakeTimers({now: new Date(2026, 5, 10, 12), toFake: ['Date']}))

test.each([
  ['2026/06/11', false],
  ['2026/06/09', false],
  ['2026/06/08', true],
  [Date.UTC(2026, 5, 7), true],
  [String(Date.UTC(2026, 5, 11)), false],
  ['05-07-2026', false],
  ['05062026', false],
  [1_781_000_000, false],
  ['soon', false],
  [undefined, false],
])('tells whether a renewal on %s was missed', (day, isMissed) => {
  expect(isRenewalMissed(day)).toBe(isMissed)
})
