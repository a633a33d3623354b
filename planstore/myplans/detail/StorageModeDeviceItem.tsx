import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {CameraNames} from '../../common/devices/CameraNames'
import {getImage} from '../../core/images/getImage'
import type {Device} from '../../core/types'

interface StorageModeDeviceItemProps {
  device: Device
  onPress?(device: Device): void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** Row for one of a plan's cameras. */
export function StorageModeDeviceItem({device, onPress, disabled = false, style}: StorageModeDeviceItemProps) {
  const {colors} = usePluginTheme()
  const {deviceModelPic} = device
  return (
    <TouchableView
      elementId="StrategyDetail_deviceList_aea146"
      disabled={disabled}
      style={[styles.row, {backgroundColor: colors.c43}, style]}
      onPress={() => onPress?.(device)}
    >
      <FastImage source={deviceModelPic ? {uri: deviceModelPic} : getImage('deviceDefaultImg')} style={styles.image} />
      <View style={styles.names}>
        <CameraNames device={device} />
      </View>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 65, padding: 12, borderRadius: 10},
  image: {width: 40, height: 40, borderRadius: 8},
  names: {flex: 1, gap: 6},
})
