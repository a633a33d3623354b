import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {OptionCard} from '../common/page/OptionCard'
import {getVelariImageUri} from '../core/images'
import type {DeviceKind} from './armedDevices'
import {modeStyles} from './modeStyles'
import type {ArmMode} from './weekPlan'

interface ArmDeviceGroupCardProps {
  kind: DeviceKind
  /** Mode that the devices are selected for. Undefined if both modes are being created. */
  mode: ArmMode | undefined
  /** Number of selected devices in this group. */
  selectedCount: number
  isFolded: boolean
  onPress(kind: DeviceKind): void
}

const groups = {
  camera: {
    icon: 'cameraIcon',
    elementId: 'actionConfig_cameraCard_000001',
    titleKey: 'device_mid_page_channels',
    arm: 'smart_recommendation_enable_armed_ipc',
    disarm: 'smart_recommendation_enable_disarmed_ipc',
  },
  gateway: {
    icon: 'gatewayIcon',
    elementId: 'actionConfig_gatewayCard_000002',
    titleKey: 'smart_modes_enable_gateway',
    arm: 'smart_recommendation_enable_armed_hub',
    disarm: 'smart_recommendation_enable_disarmed_hub',
  },
} as const

/**
 * Header card for the home's cameras or gateways. When expanded, it is followed by an `ArmDeviceRow` for each device.
 */
export function ArmDeviceGroupCard({kind, mode, selectedCount, isFolded, onPress}: ArmDeviceGroupCardProps) {
  const {colors} = usePluginTheme()
  const group = groups[kind]
  return (
    <OptionCard isLast={isFolded} style={isFolded && styles.folded}>
      <Flex
        aria-expanded={!isFolded}
        throttle={false}
        elementId={group.elementId}
        onPress={() => onPress(kind)}
        style={styles.header}
      >
        <Image source={getVelariImageUri(mode ? modeStyles[mode].icon : group.icon)} size={35} />
        <View style={styles.texts}>
          <Text style={styles.title}>{t(mode ? group[mode] : group.titleKey)}</Text>
          <Text size={12} color={colors.c41}>
            {t('smart_recommendation_enable_function_selected_device', {param0: selectedCount})}
          </Text>
        </View>
        <Image source={getVelariImageUri(isFolded ? 'downIcon' : 'upIcon')} size={20} />
      </Flex>
    </OptionCard>
  )
}

const styles = StyleSheet.create({
  folded: {marginBottom: 12},
  header: {minHeight: 70, paddingVertical: 10, paddingHorizontal: 15, gap: 12},
  texts: {flex: 1, gap: 3},
  title: {fontWeight: 'bold'},
})
