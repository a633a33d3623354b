import {expect, test} from 'vitest'
import {formatClock} from './formatClock'

test.each([
  [86_399, '23:59:59'],
  [61, '00:01:01'],
])('formats %d seconds as %s', (seconds, text) => {
  expect(formatClock(seconds)).toBe(text)
})
