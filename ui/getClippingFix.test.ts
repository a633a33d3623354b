import {PixelRatio} from 'react-native'
import {expect, test, vi} from 'vitest'
import {getClippingFix} from './getClippingFix'

test.each([
  ['a plain text', undefined, 0],
  ['a badge', [{paddingHorizontal: 8}], 21],
  ['a text with padding on all sides', {padding: 10}, 26],
  ['a text with a different horizontal padding', {padding: 10, paddingHorizontal: 4}, 10],
])('%s gets extra room on Android, but starts at the same position', (_case, style, begins) => {
  vi.spyOn(PixelRatio, 'get').mockReturnValue(2.625)
  const pixels = Number(getClippingFix(style).paddingHorizontal) * 2.625
  expect(Math.floor(pixels)).toBe(begins)
  expect(pixels - begins).toBeGreaterThan(0.8)
})

test('sets a font weight only if the text has none', () => {
  expect(getClippingFix({fontWeight: undefined}).fontWeight).toBe('400')
  expect(getClippingFix([{fontWeight: '700'}, {color: 'red'}]).fontWeight).toBe('700')
})
