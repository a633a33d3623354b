import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getImageSource} from '../core/offerImages'

/** Full-size error message with a retry button, shown if nothing could be loaded. */
export function RetryPage({elementId, onPress}: {elementId: string; onPress(): void}) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <View style={[styles.page, {paddingBottom: 24 + bottom}]}>
      <View style={styles.message}>
        <FastImage source={getImageSource('networkErrorImg')} resizeMode="contain" style={styles.image} />
        <AppText size={14} color={colors.c41} style={styles.text}>
          {t('common_network_anomaly')}
        </AppText>
      </View>
      <Button elementId={elementId} onPress={onPress}>
        {t('device_setting_refresh')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, padding: 24},
  message: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8},
  image: {width: 120, height: 120},
  text: {textAlign: 'center'},
})
