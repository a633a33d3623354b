import {Dimensions} from 'react-native'
import {expect, onTestFinished, test, vi} from 'vitest'
import {scaleToWindowRounded} from './unusedScreenSize'

test('scales sizes to the window and returns the next larger integer', () => {
  // Twice as large as the design.
  const window = vi.spyOn(Dimensions, 'get').mockReturnValue({width: 750, height: 1334, scale: 2, fontScale: 1})
  onTestFinished(() => window.mockRestore())
  expect(scaleToWindowRounded(10)).toBe(2 * 10 + 1)
})
