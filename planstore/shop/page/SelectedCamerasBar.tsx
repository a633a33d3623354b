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

/** Bar with the name of the selected camera, or with the number of cameras if there are several. */
export function SelectedCamerasBar({selected, totalChannelNum = 0}: SelectedCamerasBarProps) {
  const {colors} = usePluginTheme()
  const firstCamera = selected[0]
  const isSingleCamera = selected.length === 1
  const text = isSingleCamera
    ? firstCamera?.deviceName
    : t('vasGoods:service_subscribe_selected_cameras_number', {param0: totalChannelNum})
  return (
    <>
      <View style={[styles.row, {backgroundColor: colors.c43}]}>
        {isSingleCamera ? <CameraImage camera={firstCamera} size={40} /> : <CameraBadges firstCamera={firstCamera} />}
        <AppText size={16} numberOfLines={1} color={colors.c40} style={styles.text}>
          {text}
        </AppText>
      </View>
      <View style={{height: 10, backgroundColor: colors.c54}} />
    </>
  )
}

function CameraImage({camera, size}: {camera: Device | undefined; size: number}) {
  return (
    <AppImage
      source={camera?.deviceModelPic ? {uri: camera.deviceModelPic} : undefined}
      fallback={getGoodsImage('defaultDevicePic')}
      size={size}
      resizeMode="contain"
    />
  )
}

/** Image of the first camera, overlapping an icon that stands for the other cameras. */
function CameraBadges({firstCamera}: {firstCamera: Device | undefined}) {
  const {colors} = usePluginTheme()
  const badge = [styles.badge, {borderColor: colors.c54, backgroundColor: colors.c78}]
  return (
    <View style={styles.badges}>
      <View style={[badge, styles.above]}>
        <CameraImage camera={firstCamera} size={30} />
      </View>
      <View style={[badge, styles.below]}>
        <AppImage source={getGoodsImage('moreDeviceIcon')} size={38} />
      </View>
    </View>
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
