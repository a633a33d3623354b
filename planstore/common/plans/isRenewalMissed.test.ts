import {beforeEach, expect, test, vi} from 'vitest'
import {isRenewalMissed} from './isRenewalMissed'

beforeEach(() => void vi.useFakeTimers({now: new Date(2026, 5, 10, 12), toFake: ['Date']}))

test.each([
  ['2026/06/11', false],
  ['2026/06/09', false],
  ['2026/06/08', true],
  ['05-07-2026', false],
  ['soon', false],
  [undefined, false],
])('a renewal on %s', (day, isMissed) => {
  expect(isRenewalMissed(day)).toBe(isMissed)
})
