import {View, type ViewProps} from 'react-native'

/** A view that lays out what it holds from right to left or from left to right; without `rtl` it follows its parent. */
export function DirectedView({rtl, style, ...rest}: ViewProps & {rtl?: boolean | undefined}) {
  if (rtl === undefined) return <View {...rest} style={style} />
  const direction = rtl ? 'rtl' : 'ltr'
  // Phones read the style; the browser needs `dir` too, by which it places start and end.
  const browser = {dir: direction} as object
  return <View {...browser} {...rest} style={[{direction}, style]} />
}
