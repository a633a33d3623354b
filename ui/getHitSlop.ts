import {type ImageStyle, type Insets, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'

/** Minimum size in points that is easy to tap. */
const TOUCH_SIZE = 44

/** Returns how far the touch area of a button has to reach beyond each of two opposite edges. */
export const getSlop = (length: number): number => (length < TOUCH_SIZE ? (TOUCH_SIZE - length) / 2 : 0)

/** Returns the hit slop of a small button, if its size is set in its style. */
export function getHitSlop(style: StyleProp<ViewStyle | ImageStyle>): Insets | undefined {
  const {width, height} = StyleSheet.flatten(style) ?? {}
  // Without a width, the element may be one of several lines of text. Its hit slop would cover the others.
  if (typeof width !== 'number' || typeof height !== 'number') return undefined
  const x = getSlop(width)
  const y = getSlop(height)
  return x || y ? {top: y, bottom: y, left: x, right: x} : undefined
}
