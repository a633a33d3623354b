import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../common/page/CheckMark'
import {getDeviceImage} from '../core/images'
import type {PurchaseDevice, TemplateDevice} from './templateGroups'

interface DeviceRowProps {
  device: TemplateDevice
  /** `radio` if only one device can be selected, `checkbox` if several can. */
  role: 'radio' | 'checkbox'
  checked: boolean
  onPress(device: TemplateDevice): void
}

/** Selectable row for a device or one of its channels. Memoized because there can be over a thousand rows. */
export const DeviceRow = memo(function DeviceRow({device, role, checked, onPress}: DeviceRowProps) {
  const {colors} = usePluginTheme()
  const {icon, name, channelId, channelName, deviceStatus} = device
  const isOffline = deviceStatus === 'offline'
  // Radio buttons select the device of a condition, to which all its channels belong.
  const showsChannel = role === 'checkbox' && isDefined(channelId)
  return (
    <Flex
      role={role}
      aria-checked={checked}
      throttle={false}
      elementId="autoDetailPage_selectDevice_qwe001"
      onPress={() => onPress(device)}
      style={styles.row}
    >
      <Image source={getDeviceImage(icon)} size={35} />
      <View style={styles.texts}>
        <Text>{name}</Text>
        {(showsChannel || isOffline) && (
          <Flex style={styles.notes}>
            {showsChannel && (
              <Text
                size={11}
                color={colors.c41}
                numberOfLines={1}
                style={[styles.channel, {backgroundColor: colors.c54}]}
              >
                {channelName}
              </Text>
            )}
            {isOffline && (
              <Text size={11} color={colors.c41}>
                {t('common_offline_device_label')}
              </Text>
            )}
          </Flex>
        )}
      </View>
      <CheckMark checked={checked} />
    </Flex>
  )
})

/** Row for a device model that the user could buy. */
export const PurchaseDeviceRow = ({device}: {device: PurchaseDevice}) => (
  <Flex style={styles.row}>
    <Image source={getDeviceImage(device.icon)} size={35} />
    <Text style={styles.texts}>{device.deviceModel}</Text>
  </Flex>
)

const styles = StyleSheet.create({
  row: {minHeight: 70, paddingVertical: 8, paddingHorizontal: 15, gap: 12},
  texts: {flex: 1},
  notes: {marginTop: 4, gap: 8},
  channel: {flexShrink: 1, paddingVertical: 2, paddingHorizontal: 8, borderRadius: 4, overflow: 'hidden'},
})
