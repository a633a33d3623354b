import {Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'

/** Chip with the name of a device's channel. Renders nothing without a name. */
export function ChannelChip({name}: {name: string | null | undefined}) {
  const {colors} = usePluginTheme()
  if (!name) return null
  return (
    <View style={[styles.chip, {backgroundColor: colors.c54}]}>
      <Text size={12} numberOfLines={1} color={colors.c41}>
        {name}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: 5,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
})
