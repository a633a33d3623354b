import {expect, test} from 'vitest'
import {extractAllImages} from './extractAllImages'
import {parseHtml} from './parseHtml'

const host = 'https://h.example'

test.each([
  [
    'all images in order',
    {
      html: '<p>a<img src="/a.png"></p><img src="https://x.example/b.png"><img src="/c">',
      urls: [`${host}/a.png`, 'https://x.example/b.png', `${host}/c`],
    },
  ],
  ['no emoji', {html: '<img class="__emoji" src="/a">', urls: []}],
  ['no image without a URL', {html: '<img alt="a">', urls: []}],
])('finds %s', (_case, {html, urls}) => expect(extractAllImages(parseHtml(html), host)).toEqual(urls))

test('finds only images with an http(s) URL', () => {
  const html = '<img src="file:///etc/passwd"><img src="javascript:x">'
  expect(extractAllImages(parseHtml(html), '')).toEqual([])
})
