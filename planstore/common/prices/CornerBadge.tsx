import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Gradient} from '@app/ui/Gradient'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {MarkedText} from './MarkedText'

interface CornerBadgeProps {
  text: string
  /** One color, or two for a gradient. */
  colors: readonly string[]
  textColor?: string | undefined
  /** Position on the card. */
  style?: StyleProp<ViewStyle>
}

/** Small text badge for the corner of a card. */
export function CornerBadge({text, colors, textColor, style}: CornerBadgeProps) {
  const {c43} = usePluginTheme().colors
  const color = textColor || c43
  return (
    <Gradient colors={colors.length > 1 ? colors : [...colors, ...colors]} angle={90} style={[styles.badge, style]}>
      <MarkedText text={text} markColor={color} size={10} color={color} numberOfLines={1} />
    </Gradient>
  )
}

const styles = StyleSheet.create({
  badge: {height: 16, paddingHorizontal: 8, justifyContent: 'center', borderRadius: 8},
})
