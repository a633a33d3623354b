import {expect, test} from 'vitest'
import {isSupportShowType, isValidShowType} from './showType'

test.each([
  [-3, false, false],
  [-2, true, false],
  [-1, true, false],
  [0, true, true],
  [6, true, true],
  [7, false, false],
  ['2', false, false],
  [undefined, false, false],
])('show type %s is supported: %s, and has its own description: %s', (showType, isOffered, isValid) => {
  expect(isSupportShowType(showType)).toBe(isOffered)
  expect(isValidShowType(showType)).toBe(isValid)
})
