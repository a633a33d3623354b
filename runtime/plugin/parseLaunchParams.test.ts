import {expect, test} from 'vitest'
import {parseLaunchParams} from './parseLaunchParams'

const params = {enter_from: 'agent', name: '100% "Zuhause" & mehr', list: [1]}

test.each([
  ['JSON', JSON.stringify(params), params],
  ['URL-encoded JSON', encodeURIComponent(JSON.stringify(params)), params],
  ['partly URL-encoded JSON', encodeURI(JSON.stringify(params)), params],
  ['JSON with URL-encoded values', '{"url":"a%20b"}', {url: 'a%20b'}],
  ['nothing', undefined, {}],
  ['an empty string', '', {}],
  ['null', 'null', {}],
  ['an array', '[1]', {}],
  ['invalid JSON', '{"a":', {}],
  ['invalid URL encoding', '%7B%', {}],
])('parses launch parameters from %s', (_case, text, expected) => {
  expect(parseLaunchParams(text)).toEqual(expected)
})
