import {expect, test} from 'vitest'
import {toRecords} from './toRecords'

test('returns only the objects of an array', () => {
  expect(toRecords([null, {id: 1}, undefined, 7, {id: 2}])).toEqual([{id: 1}, {id: 2}])
})

test.each([undefined, null, {id: 1}, 'none'])('returns an empty array for %j', list => {
  expect(toRecords(list)).toEqual([])
})
