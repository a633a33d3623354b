import {act, renderHook} from '@testing-library/react'
import type {LayoutChangeEvent} from 'react-native'
import {expect, test} from 'vitest'
import {useFittingFontSize} from './useFittingFontSize'

const BOX_WIDTH = 100

/**
 * Lays out a text of one line with an initial font size of 20 and a minimum of 10. `widthPerPoint` is the width of the
 * text per point of its font size.
 */
function fitText({widthPerPoint}: {widthPerPoint: number}) {
  const {result} = renderHook(() => useFittingFontSize({initial: 20, lines: 1, minSize: 10}))
  while (result.current.onLayout) {
    const {style, onLayout} = result.current
    const lineCount = Math.ceil((style.fontSize * widthPerPoint) / BOX_WIDTH)
    act(() => onLayout({nativeEvent: {layout: {height: lineCount * style.lineHeight}}} as LayoutChangeEvent))
  }
  return {fontSize: result.current.style.fontSize, numberOfLines: result.current.numberOfLines}
}

test('keeps the size of a text that fits', () => {
  expect(fitText({widthPerPoint: 5})).toEqual({fontSize: 20, numberOfLines: 1})
})

test('shrinks a text until it fits', () => {
  const {fontSize} = fitText({widthPerPoint: 7})
  expect(fontSize * 7).toBeLessThanOrEqual(BOX_WIDTH)
  expect(fontSize).toBeGreaterThan(10)
})

test('truncates a text that is too long even at the minimum size', () => {
  expect(fitText({widthPerPoint: 50})).toEqual({fontSize: 10, numberOfLines: 1})
})
