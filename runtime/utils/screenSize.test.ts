import {Dimensions} from 'react-native'
import {expect, test, vi} from 'vitest'
import {scaleToWindowRounded} from './screenSize'

test('scales sizes to the window and returns the next larger integer', () => {
  vi.spyOn(Dimensions, 'get').mockReturnValue({width: 750, height: 1334, scale: 2, fontScale: 1})
  expect(scaleToWindowRounded(10)).toBe(21)
})
