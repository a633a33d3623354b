import {Divider, Flex, Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {memo} from 'react'
import {StyleSheet} from 'react-native'
import {CheckMark} from '../common/page/CheckMark'
import {OptionCard} from '../common/page/OptionCard'
import {getVelariImageUri, isVelariImage} from '../core/images'
import type {ArmedDevice, DeviceKind} from './armedDevices'
import {getDeviceIcon} from './getDeviceIcon'

interface ArmDeviceRowProps {
  kind: DeviceKind
  device: ArmedDevice
  isLast: boolean
  onPress(device: ArmedDevice): void
}

const elementIds = {camera: 'actionConfig_camera_000003', gateway: 'actionConfig_gateway_000004'}

/**
 * Row with a device, its checkbox and its commands in this mode. Memoized because there can be hundreds of rows and a
 * tap changes only one.
 */
export const ArmDeviceRow = memo(function ArmDeviceRow({kind, device, isLast, onPress}: ArmDeviceRowProps) {
  const {colors} = usePluginTheme()
  const {icon, name, selected = false, cmdList} = device
  const commands = cmdList ?? []
  return (
    <OptionCard isFirst={false} isLast={isLast} style={isLast && styles.last}>
      <Flex
        role="checkbox"
        aria-checked={selected}
        throttle={false}
        elementId={elementIds[kind]}
        onPress={() => onPress(device)}
        style={styles.row}
      >
        <Image source={getDeviceIcon(icon)} size={35} />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <CheckMark checked={selected} />
      </Flex>
      {commands.map(({title, iconIdentifier}, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: commands have no ID other than their position
        <Flex key={index} style={styles.command}>
          <Image
            source={getVelariImageUri(isVelariImage(iconIdentifier) ? iconIdentifier : 'smart_icon_notification')}
            size={20}
          />
          <Text size={13} color={colors.c41} style={styles.name}>
            {title}
          </Text>
        </Flex>
      ))}
      {commands.length > 0 && !isLast && <Divider style={styles.divider} />}
    </OptionCard>
  )
})

const styles = StyleSheet.create({
  last: {marginBottom: 12},
  row: {minHeight: 60, paddingVertical: 8, paddingHorizontal: 15, gap: 12},
  name: {flex: 1},
  command: {paddingStart: 62, paddingEnd: 15, paddingBottom: 10, gap: 8},
  divider: {marginHorizontal: 15},
})
