import {afterEach, expect, test, vi} from 'vitest'
import {formatTimeHeader, hasTimeHeader} from './formatTimeHeader'

vi.mock('@app/runtime/i18n/t', () => ({t: () => 'Yesterday'}))
afterEach(() => void vi.useRealTimers())

test.each([
  ['2026-01-02T08:05', '08:05'],
  ['2026-01-01T23:59', 'Yesterday 23:59'],
  ['2025-12-31T23:59', '2025-12-31 23:59'],
])('on January 2, %s is shown as %s', (written, shown) => {
  vi.setSystemTime('2026-01-02T12:00')
  expect(formatTimeHeader(Date.parse(written))).toBe(shown)
})

test('shows "Yesterday" even if that was last year, and the date from the host only for other years', () => {
  vi.setSystemTime('2026-01-01T12:00')
  expect(formatTimeHeader(Date.parse('2025-12-31T09:00'))).toBe('Yesterday 09:00')
  expect(formatTimeHeader(Date.parse('2025-12-30T09:00'), '30/12/2025')).toBe('30/12/2025 09:00')
  vi.setSystemTime('2026-03-01T12:00')
  expect(formatTimeHeader(Date.parse('2026-01-02T09:00'), '30/12/2025')).toBe('01-02 09:00')
})

test.each([
  [179_999, false],
  [180_000, true],
])('shows the time after a pause of %i ms: %s', (pause, told) => expect(hasTimeHeader(1e12 + pause, 1e12)).toBe(told))
