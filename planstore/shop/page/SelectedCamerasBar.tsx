import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import type {Device} from '../../core/types'

interface SelectedCamerasBarProps {
  selected: Device[]
  /** Number of selected cameras, counting each lens of a multi-lens camera. */
  totalChannelNum?: number
}

export function SelectedCamerasBar({selected, totalChannelNum = 0}: SelectedCamerasBarProps) {
  const {colors} = usePluginTheme()
  const [first] = selected
  const isOne = selected.length === 1
  const picture = (size: number) => (
    <AppImage
      source={first?.deviceModelPic ? {uri: first.deviceModelPic} : undefined}
      fallback={getGoodsImage('defaultDevicePic')}
      size={size}
      resizeMode="contain"
    />
  )
  const badge = [styles.badge, {borderColor: colors.c54, backgroundColor: colors.c78}]
  return (
    <>
      <View style={[styles.row, {backgroundColor: colors.c43}]}>
        {isOne ? (
          picture(40)
        ) : (
          <View style={styles.badges}>
            <View style={[badge, styles.above]}>{picture(30)}</View>
            <View style={[badge, styles.below]}>
              <AppImage source={getGoodsImage('moreDeviceIcon')} size={38} />
            </View>
          </View>
        )}
        <AppText size={16} numberOfLines={1} color={colors.c40} style={styles.text}>
          {isOne
            ? first?.deviceName
            : t('vasGoods:service_subscribe_selected_cameras_number', {param0: totalChannelNum})}
        </AppText>
      </View>
      <View style={{height: 10, backgroundColor: colors.c54}} />
    </>
  )
}

const styles = StyleSheet.create({
  row: {height: 80, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 12},
  badges: {flexDirection: 'row'},
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  above: {zIndex: 1},
  below: {marginStart: -10},
  text: {flexShrink: 1, fontWeight: 'bold'},
})
