import {Dimensions} from 'react-native'
import {expect, test, vi} from 'vitest'
import {scaleFrom667} from './screenSize'

test('scales sizes to the screen', () => {
  vi.spyOn(Dimensions, 'get').mockReturnValue({width: 750, height: 1334, scale: 2, fontScale: 1})
  expect(scaleFrom667(10)).toBe(21)
})
