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

/** Shrinks a text until it fits into `lines`. They are counted by height, as browsers don't report them. */
export function useFittingFontSize({initial, lines, minSize}: Fitting) {
  const [size, setSize] = useState(initial)
  const [isSettled, setSettled] = useState(false)
  const lineHeight = size * LINE_HEIGHT

  function onLayout({nativeEvent}: LayoutChangeEvent) {
    const taken = Math.round(nativeEvent.layout.height / lineHeight)
    const excess = size * (1 - lines / taken)
    if (taken > lines && size > minSize) setSize(Math.max(minSize, size - Math.max(excess / 4, 0.5)))
    else setSettled(true)
  }

  return {
    style: {fontSize: size, lineHeight},
    // Not set while measuring, as a truncated text would seem to fit.
    numberOfLines: isSettled ? lines : undefined,
    onLayout: isSettled ? undefined : onLayout,
  }
}
