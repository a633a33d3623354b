import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {LayerPortal} from '@app/ui/LayerPortal'
import {navigationBarHeight} from '@app/ui/metrics'
import {Spinner} from '@app/ui/Spinner'
import {Touchable} from '@app/ui/Touchable'
import {useScaleSize} from '@app/ui/useScaleSize'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {paymentText} from '../core/paymentText'

/**
 * Overlay shown during an App Store purchase. The header's back arrow stays visible and leaves the screen, because the
 * App Store may close without reporting a result.
 */
export function AppStoreOverlay({onLeave}: {onLeave(): void}) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const scaleSize = useScaleSize()
  return (
    <LayerPortal isOverlay onBack={onLeave}>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <View style={{height: top + navigationBarHeight}}>
          <Touchable
            testID="leave-purchase"
            elementId="base_navigationback_0aa2dc"
            aria-label={t('services:common_close')}
            onPress={onLeave}
            style={[styles.arrow, {top}]}
          />
        </View>
        <View style={styles.mask}>
          <View role="status" style={[styles.card, {width: scaleSize(192), backgroundColor: colors.c111}]}>
            <Spinner size={scaleSize(30)} color={colors.c10} />
            <AppText size={14} color={colors.c107} style={styles.text}>
              {paymentText('service_subscribe_connecting_app_store')}
            </AppText>
          </View>
        </View>
      </View>
    </LayerPortal>
  )
}

const styles = StyleSheet.create({
  arrow: {position: 'absolute', start: 0, width: 56, height: navigationBarHeight},
  mask: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.4)'},
  card: {borderRadius: 10, alignItems: 'center', gap: 10, padding: 16},
  text: {textAlign: 'center'},
})
