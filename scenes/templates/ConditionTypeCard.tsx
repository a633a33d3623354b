import {t} from '@app/runtime/i18n/t'
import {DeviceRow} from './DeviceRow'
import {TypeCard} from './TypeCard'
import type {TemplateDevice, TypeGroup} from './templateGroups'

interface ConditionTypeCardProps {
  group: TypeGroup
  onChoose(device: TemplateDevice): void
}

/** What starts the automation, and the one device that tells. */
export function ConditionTypeCard({group, onChoose}: ConditionTypeCardProps) {
  const isChosen = ({deviceId}: TemplateDevice) =>
    Boolean(deviceId) && group.selectedDevices.some(one => one.deviceId === deviceId)
  return (
    <TypeCard group={group} status={t('add_device_one_device_only')}>
      {group.devices.map(device => (
        <DeviceRow
          key={`${device.productId} ${device.deviceId} ${device.channelId}`}
          role="radio"
          device={device}
          checked={isChosen(device)}
          onPress={() => isChosen(device) || onChoose(device)}
        />
      ))}
    </TypeCard>
  )
}
