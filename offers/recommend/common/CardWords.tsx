import {View, type ViewProps} from 'react-native'

/** What a card draws over its `CardPress`, which speaks for it and gets its taps. */
export const CardWords = ({style, ...rest}: ViewProps) => (
  <View aria-hidden {...rest} style={[{pointerEvents: 'none'}, style]} />
)
