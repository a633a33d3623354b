import {expect, test} from 'vitest'
import {getWindowStart} from './getWindowStart'

const HOUR = 3600 * 1000
const DAY = 24 * HOUR
const now = Date.UTC(2026, 0, 31)

// The retention offer is shown in windows of a day, which start more than seven days apart.
test('continues a window that started less than a day ago', () => {
  const startedAt = now - HOUR
  expect(getWindowStart(startedAt, now)).toBe(startedAt)
})

test.each([
  ['two days ago', now - 2 * DAY],
  ['exactly seven days ago', now - 7 * DAY],
])('shows no offer if the last window started %s', (_case, startedAt) => {
  expect(getWindowStart(startedAt, now)).toBeUndefined()
})

test.each([
  ['there was none yet', undefined],
  ['the last one started more than seven days ago', now - 7 * DAY - 1],
  ['the last one started in the future, because the clock was set back', now + HOUR],
])('starts a new window if %s', (_case, startedAt) => {
  expect(getWindowStart(startedAt, now)).toBe(now)
})
