import {expect, test} from 'vitest'
import {tryParseJson, tryStringifyJson} from './json'

test.each([
  ['{"a":1}', {a: 1}],
  ['[1]', [1]],
  ['null', {}],
  ['5', {}],
  ['{', {}],
])('parses only objects and arrays: %s becomes %j', (json, value) => {
  expect(tryParseJson(json)).toEqual(value)
})

const circular: Record<string, unknown> = {}
circular.self = circular

test.each([
  ['an object', {a: 1}, '{"a":1}'],
  ['undefined', undefined, ''],
  ['a circular object', circular, ''],
])('stringifies %s', (_case, value, json) => {
  expect(tryStringifyJson(value)).toBe(json)
})
