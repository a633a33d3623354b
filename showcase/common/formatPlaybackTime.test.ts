import {expect, test} from 'vitest'
import {formatPlaybackTime} from './formatPlaybackTime'

test.each([
  ['whole seconds', 65.9, '01:05'],
  ['an hour in minutes', 3600, '60:00'],
  ['more than 99 minutes', 6000, '100:00'],
  ['a negative time as 0', -1, '00:00'],
  ['an unknown time as 0', Number.NaN, '00:00'],
])('shows %s', (_rule, seconds, text) => {
  expect(formatPlaybackTime(seconds)).toBe(text)
})
