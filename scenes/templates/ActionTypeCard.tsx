import {Flex, Image, Text, Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {displayText} from '@app/runtime/utils/textChecks'
import {useStableHandlers} from '@app/ui/useStableHandlers'
import {StyleSheet, View} from 'react-native'
import {useApp} from '../core/appModel'
import {getImageSource} from '../core/images'
import {formatFamilyName, getScreenFamily} from '../core/screenFamily'
import type {SmartType} from '../core/types'
import {ConditionOrActionCard} from './ConditionOrActionCard'
import {DeviceRow} from './DeviceRow'
import {canSelectDevice, isSelected, MAX_DEVICES} from './deviceSelection'
import {isHomeAction, type TemplateDevice, type TypeGroup} from './templateGroups'

interface ActionTypeCardProps {
  smartType: SmartType
  group: TypeGroup
  /** All actions of the template, because the device limit applies to all of them together. */
  actions: TypeGroup[]
  onToggle(device: TemplateDevice): void
}

/** Card for one action of the template, with the devices that can perform it. */
export function ActionTypeCard({smartType, group, actions, onToggle}: ActionTypeCardProps) {
  const {toggle} = useStableHandlers({
    toggle(device: TemplateDevice) {
      const canToggle = isSelected(group, device) || canSelectDevice(actions, device)
      if (canToggle) onToggle(device)
      else Toast.info(t('smart_rules_group_control_device_limit'))
    },
  })
  if (isHomeAction(group.type)) return <HomeActionCard group={group} />
  const selectedCount = group.selectedDevices.length
  // Before the first selection, automations show the limit.
  const status =
    smartType === 'auto' && selectedCount === 0
      ? t('smart_scene_recommended_action_limit', {param0: MAX_DEVICES})
      : t('smart_recommendation_enable_function_selected_device', {param0: selectedCount})
  return (
    <ConditionOrActionCard group={group} status={status}>
      {group.devices.map(device => (
        <DeviceRow
          key={`${device.productId} ${device.deviceId} ${device.channelId}`}
          role="checkbox"
          device={device}
          checked={isSelected(group, device)}
          onPress={toggle}
        />
      ))}
    </ConditionOrActionCard>
  )
}

/** Card for an action that sets the home mode, which needs no device. */
function HomeActionCard({group: {nameKey, iconKey}}: {group: TypeGroup}) {
  const {colors} = usePluginTheme()
  const familyName = useApp(app => getScreenFamily(app).familyName)
  return (
    <Flex style={[styles.card, {backgroundColor: colors.c43}]}>
      <Image source={getImageSource(iconKey)} size={35} />
      <View style={styles.texts}>
        <Text>{t(nameKey)}</Text>
        <Text size={11} color={colors.c41} style={styles.family}>
          {displayText(formatFamilyName(familyName))}
        </Text>
      </View>
    </Flex>
  )
}

const styles = StyleSheet.create({
  card: {minHeight: 70, marginHorizontal: 12.5, paddingVertical: 10, paddingHorizontal: 15, borderRadius: 15, gap: 12},
  texts: {flex: 1},
  family: {marginTop: 3},
})
