import {View, type ViewProps} from 'react-native'

/** View with its own layout direction. Without `rtl`, it inherits the direction of its parent. */
export function DirectedView({rtl, style, ...rest}: ViewProps & {rtl?: boolean | undefined}) {
  if (rtl === undefined) return <View {...rest} style={style} />
  const direction = rtl ? 'rtl' : 'ltr'
  // The style is enough on phones, but browsers also need `dir` to resolve start and end.
  const browser = {dir: direction} as object
  return <View {...browser} {...rest} style={[{direction}, style]} />
}
