import {expect, test} from 'vitest'
import {readLaunchText} from './launch'

const params = {enter_from: 'agent', name: '100% "Zuhause" & mehr', list: [1]}

test.each([
  ['JSON', JSON.stringify(params), params],
  ['JSON as an address would carry it', encodeURIComponent(JSON.stringify(params)), params],
  ['JSON with only some characters encoded', encodeURI(JSON.stringify(params)), params],
  ['values that hold escapes of their own', '{"url":"a%20b"}', {url: 'a%20b'}],
  ['nothing', undefined, {}],
  ['an empty text', '', {}],
  ['null', 'null', {}],
  ['a list', '[1]', {}],
  ['a broken text', '{"a":', {}],
  ['a broken escape', '%7B%', {}],
])('launch parameters from %s', (_case, text, expected) => {
  expect(readLaunchText(text)).toEqual(expected)
})
