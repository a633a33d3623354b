import {Dimensions} from 'react-native'
import {expect, test, vi} from 'vitest'
import {scaleSize} from './screenSize'

test('sizes follow the smaller side of the screen', () => {
  vi.spyOn(Dimensions, 'get').mockReturnValue({width: 750, height: 1334, scale: 2, fontScale: 1})
  expect(scaleSize(10)).toBe(21)
})
