import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {picture} from '../../core/pictures/pictures'

/** Placeholder for when none of the user's cameras can have a plan. */
export function NoDevices() {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.block}>
      <FastImage source={picture('pic_nodevice')} resizeMode="contain" style={styles.picture} />
      <AppText size={14} color={colors.c41} style={styles.text}>
        {t('service_introduction_no_available_devices')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 12, padding: 24},
  picture: {width: 140, height: 100},
  text: {textAlign: 'center'},
})
