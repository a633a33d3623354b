import {expect, test} from 'vitest'
import {resourceValue} from './resourceValue'

const url = 'https://example.com/a.png'
const entry = (fields: object, protocolKey: unknown = 'key') => ({protocolKey, ...fields})

test.each<[string, unknown, string, string]>([
  ['a text with an address beside it', [entry({content: ' Hello ', url})], 'Hello', url],
  ['an empty text is a text', [entry({content: '', url})], '', url],
  ['an address alone', [entry({url})], url, url],
  ['a blank address', [entry({content: 'Hello', url: ' '})], 'Hello', 'Hello'],
  ['the later of two', [entry({content: 'old'}), null, entry({content: 'new'})], 'new', 'new'],
  ['another key', [entry({content: 'Hello'}, 7)], '', ''],
  ['no list', 'none', '', ''],
])('%s', (_case, list, text, picture) => {
  expect([resourceValue(list, 'key', 'text'), resourceValue(list, 'key', 'picture')]).toEqual([text, picture])
})
