import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {scaleSize} from '@app/ui/metrics'
import {Overlay} from '@app/ui/Overlay'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet} from 'react-native'

/** Says that the App Store is being reached. Nothing closes it but the purchase. */
export function AppStoreConnecting({visible}: {visible: boolean}) {
  const {colors} = usePluginTheme()
  return (
    <Overlay
      visible={visible}
      style={[styles.card, {width: scaleSize(192), backgroundColor: colors.c51}]}
      bodyStyle={styles.body}
    >
      <Spinner size={scaleSize(30)} color={colors.c10} />
      <AppText size={14} color={colors.c107} style={styles.text}>
        {t('service_subscribe_connecting_app_store')}
      </AppText>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  card: {minWidth: 0, borderRadius: 10},
  body: {alignItems: 'center', gap: 10, padding: 16},
  text: {textAlign: 'center'},
})
