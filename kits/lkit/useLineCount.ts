import {useState} from 'react'
import type {LayoutChangeEvent} from 'react-native'

/** How many lines a text of that line height takes; one until it is laid out. */
export function useLineCount(lineHeight: number): [lines: number, onLayout: (event: LayoutChangeEvent) => void] {
  const [lines, setLines] = useState(1)
  return [lines, ({nativeEvent}) => setLines(Math.max(1, Math.round(nativeEvent.layout.height / lineHeight)))]
}
