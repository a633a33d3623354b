import {expect, test} from 'vitest'
import {getGradientSegments} from './getGradientSegments'

test('colors a text from the first color to the last', () => {
  const colors = getGradientSegments('abc', ['#ff0000', '#0000ff'], false).map(({color}) => color)
  expect(colors).toEqual(['rgb(255, 0, 0)', 'rgb(128, 0, 128)', 'rgb(0, 0, 255)'])
})

test.each([
  ['letters', {text: 'Hi you', isRTL: false, segments: ['H', 'i', ' ', 'y', 'o', 'u']}],
  ['letters with their accents', {text: 'He\u0301', isRTL: false, segments: ['H', 'e\u0301']}],
  ['letters with their Thai vowels', {text: 'สวัสดี', isRTL: false, segments: ['ส', 'วั', 'ส', 'ดี']}],
  ['whole words in Arabic', {text: 'كيف يمكنني المساعدة', isRTL: true, segments: ['كيف', ' يمكنني', ' المساعدة']}],
])('splits a text into %s', (_case, {text, isRTL, segments}) => {
  const result = getGradientSegments(text, ['#ff0000', '#0000ff'], isRTL)
  expect(result.map(segment => segment.text)).toEqual(segments)
})
