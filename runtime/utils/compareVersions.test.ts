import {expect, test} from 'vitest'
import {compareVersions} from './compareVersions'

test.each([
  ['9.3.8', '9.3.10', true],
  ['2.10.0', '2.9.9', false],
  ['1.0', '1.0.0', true],
  ['1.0.1', '1', false],
  ['v1.2', 'V1.2', true],
  // A version with a suffix or of type number is invalid.
  ['1.2', '2.0-beta', false],
  ['1.2', 2, false],
])('with minimum version %s, accepts %s: %s', (minimum, current, expected) => {
  expect(compareVersions(minimum, current)).toBe(expected)
})
