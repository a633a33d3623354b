import {expect, test} from 'vitest'
import {roundToCents} from './roundToCents'

test.each([
  [4.567, 4.57],
  ['4.999', 5],
  [0.125, 0.13],
  // JavaScript stores this number as slightly less.
  [2.675, 2.67],
  ['x', Number.NaN],
])('rounds %s to %s', (amount, rounded) => {
  expect(roundToCents(amount)).toBe(rounded)
})
