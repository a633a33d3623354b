import {expect, test} from 'vitest'
import {isSameId} from './isSameId'

test.each([
  [501, '501', true],
  ['c1', 'c1', true],
  [0, '0', true],
  ['c1', 'c2', false],
  [501, 502, false],
  ['', undefined, false],
  [undefined, undefined, false],
  [null, null, false],
  ['null', null, false],
  [undefined, 'undefined', false],
])('compares the IDs %j and %j', (one, other, same) => {
  expect([isSameId(one, other), isSameId(other, one)]).toEqual([same, same])
})
