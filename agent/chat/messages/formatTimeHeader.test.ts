import {expect, onTestFinished, test, vi} from 'vitest'
import {formatTimeHeader, hasTimeHeader} from './formatTimeHeader'

vi.mock('@app/runtime/i18n/t', () => ({t: () => 'Yesterday'}))

test.each<[string, {now: string; sent: string; dateFromHost?: string; text: string}]>([
  ['only the clock today', {now: '2026-01-02T12:00', sent: '2026-01-02T08:05', text: '08:05'}],
  ['"Yesterday"', {now: '2026-01-02T12:00', sent: '2026-01-01T23:59', text: 'Yesterday 23:59'}],
  [
    '"Yesterday" even if that was last year',
    {now: '2026-01-01T12:00', sent: '2025-12-31T09:00', text: 'Yesterday 09:00'},
  ],
  ['the month and day in this year', {now: '2026-03-01T12:00', sent: '2026-01-02T09:00', text: '01-02 09:00'}],
  ['the full date in other years', {now: '2026-01-02T12:00', sent: '2025-12-31T23:59', text: '2025-12-31 23:59'}],
  [
    'the full date as formatted by the host in other years',
    {now: '2026-01-01T12:00', sent: '2025-12-30T09:00', dateFromHost: '30/12/2025', text: '30/12/2025 09:00'},
  ],
  [
    'only the month and day in this year, even if the host has formatted the full date',
    {now: '2026-03-01T12:00', sent: '2026-01-02T09:00', dateFromHost: '02/01/2026', text: '01-02 09:00'},
  ],
])('shows %s', (_case, {now, sent, dateFromHost, text}) => {
  vi.setSystemTime(now)
  onTestFinished(() => void vi.useRealTimers())
  expect(formatTimeHeader(Date.parse(sent), dateFromHost)).toBe(text)
})

test('shows the time only after a pause of three minutes', () => {
  const previousAt = Date.parse('2026-01-02T12:00')
  expect(hasTimeHeader(previousAt + 179_999, previousAt)).toBe(false)
  expect(hasTimeHeader(previousAt + 180_000, previousAt)).toBe(true)
})
