import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'

/** Placeholder for when none of the user's cameras can have a plan. */
export function NoDevices() {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.block}>
      <FastImage source={getImage('pic_nodevice')} resizeMode="contain" style={styles.image} />
      <AppText size={14} color={colors.c41} style={styles.text}>
        {t('service_introduction_no_available_devices')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 12, padding: 24},
  image: {width: 140, height: 100},
  text: {textAlign: 'center'},
})
