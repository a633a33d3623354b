import {expect, test} from 'vitest'
import {tryParseJson, tryStringifyJson} from './json'

test('what holds no record or list reads as an empty record, and what has no JSON text as an empty text', () => {
  expect(['{"a":1}', '[1]', 'null', '5', '{'].map(tryParseJson)).toEqual([{a: 1}, [1], {}, {}, {}])
  const loop: Record<string, unknown> = {}
  loop.self = loop
  expect([{a: 1}, undefined, loop].map(tryStringifyJson)).toEqual(['{"a":1}', '', ''])
})
