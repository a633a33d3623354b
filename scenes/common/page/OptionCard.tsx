import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View, type ViewProps} from 'react-native'

/** A card around rows that belong together; the role "radiogroup" goes with rows of which one is chosen. */
export const OptionCard = ({style, ...rest}: ViewProps) => (
  <View {...rest} style={[styles.card, {backgroundColor: usePluginTheme().colors.c43}, style]} />
)

const styles = StyleSheet.create({card: {marginHorizontal: 12.5, borderRadius: 15, overflow: 'hidden'}})
