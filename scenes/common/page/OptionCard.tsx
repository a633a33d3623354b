import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View, type ViewProps} from 'react-native'

interface OptionCardProps extends ViewProps {
  /** A card with so many rows that each is drawn by itself is made of its pieces: the ends are rounded. */
  isFirst?: boolean
  isLast?: boolean
}

/** A card around rows that belong together; the role "radiogroup" goes with rows of which one is chosen. */
export const OptionCard = ({isFirst = true, isLast = true, style, ...rest}: OptionCardProps) => (
  <View
    {...rest}
    style={[
      styles.card,
      {backgroundColor: usePluginTheme().colors.c43},
      isFirst && styles.first,
      isLast && styles.last,
      style,
    ]}
  />
)

const styles = StyleSheet.create({
  card: {marginHorizontal: 12.5, overflow: 'hidden'},
  first: {borderTopLeftRadius: 15, borderTopRightRadius: 15},
  last: {borderBottomLeftRadius: 15, borderBottomRightRadius: 15},
})
