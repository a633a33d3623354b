import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {countLenses} from '../../common/devices/toggleCamera'
import {Chevron} from '../../common/look/Chevron'
import {getImage} from '../../core/images/getImage'
import type {Device} from '../../core/types'

interface CameraSelectionRowProps {
  cameras: readonly Device[]
  onPress(): void
}

/** Row with the selected cameras, which opens the camera selection. */
export function CameraSelectionRow({cameras, onPress}: CameraSelectionRowProps) {
  const {colors} = usePluginTheme()
  const [first] = cameras
  return (
    <TouchableView
      elementId="vipStrategyPromotion_selectDevice_4skb81"
      style={[styles.row, {backgroundColor: colors.c54}]}
      onPress={onPress}
    >
      {first && (
        <FastImage
          source={first.deviceModelPic ? {uri: first.deviceModelPic} : getImage('deviceDefaultPic')}
          style={styles.image}
        />
      )}
      {cameras.length > 1 && (
        <View style={styles.more}>
          <FastImage source={getImage('more_device')} style={styles.image} />
        </View>
      )}
      <AppText size={16} color={colors.c40} numberOfLines={2} style={styles.text}>
        {getSelectionText(cameras)}
      </AppText>
      <Chevron size={20} color={colors.c42} />
    </TouchableView>
  )
}

function getSelectionText(cameras: readonly Device[]): string | undefined {
  const [first] = cameras
  if (!first) return t('service_subscribe_select_cameras')
  if (cameras.length === 1) return first.deviceName
  return t('service_subscribe_selected_cameras_number', {param0: countLenses(cameras)})
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56, padding: 10, borderRadius: 10},
  image: {width: 36, height: 36, borderRadius: 8},
  more: {marginStart: -26},
  text: {flex: 1},
})
