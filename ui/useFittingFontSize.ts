import {useState} from 'react'
import type {LayoutChangeEvent} from 'react-native'

const LINE_HEIGHT = 1.3

interface Fitting {
  initial: number
  /** Maximum number of lines. */
  lines: number
  /** Minimum font size. A text that still doesn't fit is truncated. */
  minSize: number
}

/**
 * Shrinks a text until it fits into `lines`, and then keeps the size, even if the text changes. Lines are counted by
 * height, as browsers don't report them.
 */
export function useFittingFontSize({initial, lines, minSize}: Fitting) {
  const [size, setSize] = useState(initial)
  const [isSettled, setSettled] = useState(false)
  const lineHeight = size * LINE_HEIGHT

  function onLayout({nativeEvent}: LayoutChangeEvent) {
    const lineCount = Math.round(nativeEvent.layout.height / lineHeight)
    const isTooLong = lineCount > lines
    if (!isTooLong || size <= minSize) {
      setSettled(true)
      return
    }
    // Approach the right size in steps, as the last line may contain only a word.
    const excess = size * (1 - lines / lineCount)
    const step = Math.max(excess / 4, 0.5)
    setSize(Math.max(minSize, size - step))
  }

  return {
    style: {fontSize: size, lineHeight},
    // Not set while measuring, as a truncated text would seem to fit.
    numberOfLines: isSettled ? lines : undefined,
    onLayout: isSettled ? undefined : onLayout,
  }
}
