import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AccessibilityHidden} from '@app/ui/AccessibilityHidden'
import {AppText} from '@app/ui/AppText'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'
import type {Device} from '../../core/types'
import {PlanCheckbox} from '../look/PlanCheckbox'
import {CameraNames} from './CameraNames'

interface SelectableDeviceRowProps {
  device: Device
  checked: boolean
  disabled?: boolean
  /** Text below the camera's name, such as the status of its plan. */
  status?: string | undefined
  elementId: string
  onPress(device: Device): void
}

/**
 * Row with a checkbox for a camera. Memoized so that selecting another row doesn't rerender it, as long as `onPress` is
 * stable.
 */
export const SelectableDeviceRow = memo(function SelectableDeviceRow({
  device,
  checked,
  disabled = false,
  status,
  elementId,
  onPress,
}: SelectableDeviceRowProps) {
  const {colors} = usePluginTheme()
  const {deviceModelPic} = device
  return (
    <TouchableView
      role="checkbox"
      aria-checked={checked}
      elementId={elementId}
      disabled={disabled}
      throttle={false}
      style={[styles.row, {backgroundColor: colors.c43}]}
      onPress={() => onPress(device)}
    >
      <AccessibilityHidden pointerEvents="none">
        <PlanCheckbox checked={checked} disabled={disabled} />
      </AccessibilityHidden>
      <FastImage
        source={deviceModelPic ? {uri: deviceModelPic} : getImage('deviceDefaultImg')}
        style={[styles.image, disabled && styles.pale]}
      />
      <View style={styles.texts}>
        <CameraNames device={device} color={disabled ? colors.c41 : undefined} />
        {status && (
          <AppText size={12} color={colors.c41}>
            {status}
          </AppText>
        )}
      </View>
    </TouchableView>
  )
})

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 65, padding: 12, borderRadius: 10},
  pale: {opacity: 0.5},
  image: {width: 40, height: 40, borderRadius: 8},
  texts: {flex: 1, gap: 6},
})
