import {View, type ViewProps} from 'react-native'

/** Card content on top of a `CardPressable`. Touches and screen readers skip it and reach the `CardPressable` instead. */
export const PassThroughContent = ({style, ...rest}: ViewProps) => (
  <View aria-hidden {...rest} style={[{pointerEvents: 'none'}, style]} />
)
