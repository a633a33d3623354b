import {type ImageStyle, type Insets, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'

/** As large as what a finger hits without looking closely. */
const FINGER = 44

const around = (side: unknown) => (typeof side === 'number' && side < FINGER ? (FINGER - side) / 2 : 0)

/** How far around itself a small button answers, when its style says how small it is. */
export function reach(style: StyleProp<ViewStyle | ImageStyle>): Insets | undefined {
  const {width, height} = StyleSheet.flatten(style) ?? {}
  // What has only a height is a line among others, and would take their touches.
  if (typeof width !== 'number' || typeof height !== 'number') return undefined
  const [x, y] = [around(width), around(height)]
  return x || y ? {top: y, bottom: y, left: x, right: x} : undefined
}
