import {t} from '@app/runtime/i18n/t'
import {useStableHandlers} from '@app/ui/useStableHandlers'
import {ConditionOrActionCard} from './ConditionOrActionCard'
import {DeviceRow} from './DeviceRow'
import type {TemplateDevice, TypeGroup} from './templateGroups'

interface ConditionTypeCardProps {
  group: TypeGroup
  onChoose(device: TemplateDevice): void
}

/** Card for a condition that starts the automation. The user selects one of its devices. */
export function ConditionTypeCard({group, onChoose}: ConditionTypeCardProps) {
  /** Ignores the channel, because the server may have selected another one than the list shows for the device. */
  const isChosen = ({deviceId}: TemplateDevice) =>
    Boolean(deviceId) && group.selectedDevices.some(one => one.deviceId === deviceId)
  const {choose} = useStableHandlers({
    choose(device: TemplateDevice) {
      if (!isChosen(device)) onChoose(device)
    },
  })
  return (
    <ConditionOrActionCard boxed group={group} status={t('add_device_one_device_only')}>
      {group.devices.map(device => (
        <DeviceRow
          key={`${device.productId} ${device.deviceId} ${device.channelId}`}
          role="radio"
          device={device}
          checked={isChosen(device)}
          onPress={choose}
        />
      ))}
    </ConditionOrActionCard>
  )
}
