import {expect, test} from 'vitest'
import {isSameId} from './isSameId'

test.each([
  [7, '7'],
  [0, '0'],
  ['cam1', 'cam1'],
])('treats %j and %j as the same ID', (one, other) => {
  expect(isSameId(one, other)).toBe(true)
  expect(isSameId(other, one)).toBe(true)
})

test.each([
  ['cam1', 'cam2'],
  [7, 8],
  // A missing ID never matches.
  ['', undefined],
  [undefined, undefined],
  [undefined, 'undefined'],
  [null, null],
  ['null', null],
])('treats %j and %j as different IDs', (one, other) => {
  expect(isSameId(one, other)).toBe(false)
  expect(isSameId(other, one)).toBe(false)
})
