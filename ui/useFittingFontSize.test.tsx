import {act, renderHook} from '@testing-library/react'
import type {LayoutChangeEvent} from 'react-native'
import {expect, test} from 'vitest'
import {useFittingFontSize} from './useFittingFontSize'

/** Lays out a text in a box that is 100 points wide. `widthPerPoint` is the text's width per point of font size. */
function measureFittingSize(widthPerPoint: number) {
  const {result} = renderHook(() => useFittingFontSize({initial: 20, lines: 1, minSize: 10}))
  while (result.current.onLayout) {
    const {style, onLayout} = result.current
    const lines = Math.ceil((style.fontSize * widthPerPoint) / 100)
    act(() => onLayout({nativeEvent: {layout: {height: lines * style.lineHeight}}} as LayoutChangeEvent))
  }
  return result.current
}

test('keeps the size of a text that fits, shrinks a longer one, and truncates one that never fits', () => {
  expect(measureFittingSize(5)).toMatchObject({style: {fontSize: 20}, numberOfLines: 1})
  const {fontSize} = measureFittingSize(7).style
  expect(fontSize).toBeLessThanOrEqual(100 / 7)
  expect(fontSize).toBeGreaterThan(10)
  expect(measureFittingSize(50)).toMatchObject({style: {fontSize: 10}, numberOfLines: 1})
})
