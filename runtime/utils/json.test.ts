import {expect, test} from 'vitest'
import {tryParseJson, tryStringifyJson} from './json'

test('falls back to an empty object when parsing and to an empty string when stringifying', () => {
  expect(['{"a":1}', '[1]', 'null', '5', '{'].map(tryParseJson)).toEqual([{a: 1}, [1], {}, {}, {}])
  const loop: Record<string, unknown> = {}
  loop.self = loop
  expect([{a: 1}, undefined, loop].map(tryStringifyJson)).toEqual(['{"a":1}', '', ''])
})
