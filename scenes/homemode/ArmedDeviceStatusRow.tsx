import {Flex, Image, Text, Toast, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useApp} from '../core/appModel'
import {getRemoteSourceUri} from '../core/images'
import type {DeviceRecord} from '../core/types'
import {getDeviceIcon} from './getDeviceIcon'
import type {ArmState} from './useDeviceStates'

interface ArmedDeviceStatusRowProps {
  device: DeviceRecord
  names: {arm: string; disarm: string}
  onToggle(device: DeviceRecord, target: ArmState): Promise<void>
}

/** What a row shows for each state, and the text after a device has been switched to it. */
const states = {
  armed: {
    mode: 'arm',
    image: 'device_status_details_btn_arm_mode',
    darkImage: 'device_status_details_btn_arm_mode_dark',
    elementId: 'recommend_deviceArmed_armed_00001',
    doneKey: 'smart_device_statues_details_switch_armed_suc_toast',
  },
  disarmed: {
    mode: 'disarm',
    image: 'device_status_details_btn_disarm_mode',
    darkImage: 'device_status_details_btn_disarm_mode_dark',
    elementId: 'recommend_deviceArmed_disarmed_00001',
    doneKey: 'smart_device_statues_details_switch_disarmed_suc_toast',
  },
} as const

/** Row with a device, its state and a switch that arms or disarms only this device. */
export function ArmedDeviceStatusRow({device, names, onToggle}: ArmedDeviceStatusRowProps) {
  const {colors, darkMode} = usePluginTheme()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const [isRunning, setRunning] = useState(false)
  const {icon, name, status} = device
  const isArmed = status === 'armed'
  const {mode, image, darkImage, elementId} = states[isArmed ? 'armed' : 'disarmed']

  async function toggle() {
    const target = isArmed ? 'disarmed' : 'armed'
    setRunning(true)
    try {
      await onToggle(device, target)
      Toast.info(t(states[target].doneKey))
    } catch (failure) {
      showFailureToast(failure, t('smart_device_statues_details_switch_fail_toast'))
    }
    setRunning(false)
  }
  return (
    <Flex style={[styles.card, {backgroundColor: colors.c43}]}>
      <Image source={getDeviceIcon(icon)} size={40} />
      <View style={styles.texts}>
        <Text numberOfLines={2}>{name}</Text>
        <Text size={12} color={isArmed ? colors.c41 : colors.c33}>
          {names[mode]}
        </Text>
      </View>
      {isRunning ? (
        <View style={[styles.toggle, styles.running, {backgroundColor: colors.c54a}]}>
          <Spinner color={colors.c10} />
        </View>
      ) : (
        <TouchableView
          role="switch"
          aria-checked={isArmed}
          aria-label={name}
          hitSlop={2}
          elementId={elementId}
          onPress={toggle}
        >
          <Image source={getRemoteSourceUri(darkMode ? darkImage : image)} style={[styles.toggle, imageFlipStyle]} />
        </TouchableView>
      )}
    </Flex>
  )
}

const styles = StyleSheet.create({
  card: {minHeight: 80, marginHorizontal: 12.5, marginBottom: 12, padding: 15, gap: 12, borderRadius: 15},
  texts: {flex: 1, gap: 4},
  toggle: {width: 72, height: 40},
  running: {borderRadius: 20, alignItems: 'center', justifyContent: 'center'},
})
