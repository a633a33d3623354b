import {expect, test} from 'vitest'
import {getResourceValue} from './getResourceValue'

const url = 'https://example.com/a.png'
const createEntry = (fields: object) => ({protocolKey: 'key', ...fields})

test.each([
  [
    'reads the text from `content` and the image from `url`',
    {list: [createEntry({content: ' Hello ', url})], text: 'Hello', image: url},
  ],
  [
    'does not use the URL as the text if `content` is empty',
    {list: [createEntry({content: '', url})], text: '', image: url},
  ],
  ['uses `url` as text and image if there is no `content`', {list: [createEntry({url})], text: url, image: url}],
  [
    'uses `content` as text and image if `url` is blank',
    {list: [createEntry({content: 'Hello', url: ' '})], text: 'Hello', image: 'Hello'},
  ],
  [
    'uses the last of two entries with the same key',
    {list: [createEntry({content: 'old'}), null, createEntry({content: 'new'})], text: 'new', image: 'new'},
  ],
  [
    'returns empty strings if no entry has the key',
    {list: [{protocolKey: 'other', content: 'Hello'}], text: '', image: ''},
  ],
  ['returns empty strings if the value is not a list', {list: 'none', text: '', image: ''}],
])('%s', (_case, {list, text, image}) => {
  expect(getResourceValue(list, 'key', 'text')).toBe(text)
  expect(getResourceValue(list, 'key', 'image')).toBe(image)
})
