import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View, type ViewProps} from 'react-native'

interface OptionCardProps extends ViewProps {
  /**
   * Whether to round the top corners. In long lists, where each row renders its own part of the card, only the first
   * row has them.
   */
  isFirst?: boolean
  isLast?: boolean
}

/** Card around related rows. Use the role "radiogroup" if one of the rows can be selected. */
export function OptionCard({isFirst = true, isLast = true, style, ...rest}: OptionCardProps) {
  const {colors} = usePluginTheme()
  return (
    <View
      {...rest}
      style={[styles.card, {backgroundColor: colors.c43}, isFirst && styles.first, isLast && styles.last, style]}
    />
  )
}

const styles = StyleSheet.create({
  card: {marginHorizontal: 12.5, overflow: 'hidden'},
  first: {borderTopLeftRadius: 15, borderTopRightRadius: 15},
  last: {borderBottomLeftRadius: 15, borderBottomRightRadius: 15},
})
