import {expect, test} from 'vitest'
import {resourceValue} from './resourceValue'

const url = 'https://example.com/a.png'
const entry = (fields: object, protocolKey: unknown = 'key') => ({protocolKey, ...fields})

test.each<[string, unknown, string, string]>([
  ['an entry with a text and a URL', [entry({content: ' Hello ', url})], 'Hello', url],
  ['an entry with an empty text and a URL', [entry({content: '', url})], '', url],
  ['an entry with only a URL', [entry({url})], url, url],
  ['an entry with a text and a blank URL', [entry({content: 'Hello', url: ' '})], 'Hello', 'Hello'],
  ['two entries with the same key', [entry({content: 'old'}), null, entry({content: 'new'})], 'new', 'new'],
  ['no entry with the key', [entry({content: 'Hello'}, 7)], '', ''],
  ['a value that is not a list', 'none', '', ''],
])('%s', (_case, list, text, picture) => {
  expect([resourceValue(list, 'key', 'text'), resourceValue(list, 'key', 'picture')]).toEqual([text, picture])
})
