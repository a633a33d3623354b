import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'

/** Address of a weather condition, or a prompt to set one. */
export function PlaceName({address}: {address: string}) {
  const {colors} = usePluginTheme()
  return (
    <Text size={14} color={colors.c41} numberOfLines={2} style={styles.name}>
      {address || t('home_manage_create_new_home_set_location')}
    </Text>
  )
}

const styles = StyleSheet.create({name: {flexShrink: 1, maxWidth: '65%', textAlign: 'right'}})
