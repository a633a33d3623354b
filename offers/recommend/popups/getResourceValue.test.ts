import {expect, test} from 'vitest'
import {getResourceValue} from './getResourceValue'

const url = 'https://example.com/a.png'
const entry = (fields: object, protocolKey: unknown = 'key') => ({protocolKey, ...fields})

test.each<[string, unknown, string, string]>([
  ['reads the text from `content` and the image from `url`', [entry({content: ' Hello ', url})], 'Hello', url],
  ['does not use the URL as the text if `content` is empty', [entry({content: '', url})], '', url],
  ['uses `url` as text and image if there is no `content`', [entry({url})], url, url],
  ['uses `content` as text and image if `url` is blank', [entry({content: 'Hello', url: ' '})], 'Hello', 'Hello'],
  [
    'uses the last of two entries with the same key',
    [entry({content: 'old'}), null, entry({content: 'new'})],
    'new',
    'new',
  ],
  ['returns empty strings if no entry has the key', [entry({content: 'Hello'}, 7)], '', ''],
  ['returns empty strings if the value is not a list', 'none', '', ''],
])('%s', (_case, list, text, image) => {
  expect([getResourceValue(list, 'key', 'text'), getResourceValue(list, 'key', 'image')]).toEqual([text, image])
})
