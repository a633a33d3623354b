import {expect, test} from 'vitest'
import {recordsOf} from './recordsOf'

test.each<[string, unknown, object[]]>([
  ['a list with holes', [null, {id: 1}, undefined, 7, {id: 2}], [{id: 1}, {id: 2}]],
  ['nothing', undefined, []],
  ['null', null, []],
  ['a record', {id: 1}, []],
  ['a text', 'none', []],
])('%s', (_case, list, records) => {
  expect(recordsOf(list)).toEqual(records)
})
