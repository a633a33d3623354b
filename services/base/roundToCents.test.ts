import {expect, test} from 'vitest'
import {roundToCents} from './roundToCents'

test.each([
  [4.567, 4.57],
  ['4.999', 5],
  ['x', Number.NaN],
])('rounds %s to %s', (amount, rounded) => {
  expect(roundToCents(amount)).toBe(rounded)
})
