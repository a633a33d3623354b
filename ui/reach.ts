import {type ImageStyle, type Insets, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'

/** Size in points that a finger hits easily. */
const FINGER = 44

const around = (side: unknown) => (typeof side === 'number' && side < FINGER ? (FINGER - side) / 2 : 0)

/** Returns the hit slop of a small button, if its size is set in its style. */
export function reach(style: StyleProp<ViewStyle | ImageStyle>): Insets | undefined {
  const {width, height} = StyleSheet.flatten(style) ?? {}
  // An element with only a height is one of several lines, and would take their touches.
  if (typeof width !== 'number' || typeof height !== 'number') return undefined
  const [x, y] = [around(width), around(height)]
  return x || y ? {top: y, bottom: y, left: x, right: x} : undefined
}
