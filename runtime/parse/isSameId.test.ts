import {expect, test} from 'vitest'
import {isSameId} from './isSameId'

test.each([
  [501, '501'],
  [0, '0'],
  ['c1', 'c1'],
])('treats %j and %j as the same ID', (one, other) => {
  expect(isSameId(one, other)).toBe(true)
  expect(isSameId(other, one)).toBe(true)
})

test.each([
  ['c1', 'c2'],
  [501, 502],
  ['', undefined],
  [undefined, undefined],
  [undefined, 'undefined'],
  [null, null],
  ['null', null],
])('treats %j and %j as different IDs', (one, other) => {
  expect(isSameId(one, other)).toBe(false)
  expect(isSameId(other, one)).toBe(false)
})
