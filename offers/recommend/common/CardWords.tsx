import {View, type ViewProps} from 'react-native'

/** Card content on top of a `CardPress`. Touches and screen readers skip it and reach the `CardPress` instead. */
export const CardWords = ({style, ...rest}: ViewProps) => (
  <View aria-hidden {...rest} style={[{pointerEvents: 'none'}, style]} />
)
