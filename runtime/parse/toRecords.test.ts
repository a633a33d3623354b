import {expect, test} from 'vitest'
import {toRecords} from './toRecords'

test.each<[string, unknown, object[]]>([
  ['an array with invalid entries', [null, {id: 1}, undefined, 7, {id: 2}], [{id: 1}, {id: 2}]],
  ['nothing', undefined, []],
  ['null', null, []],
  ['an object', {id: 1}, []],
  ['a string', 'none', []],
])('%s', (_case, list, records) => {
  expect(toRecords(list)).toEqual(records)
})
