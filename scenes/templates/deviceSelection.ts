import type {TemplateDevice, TypeGroup} from './templateGroups'

export const MAX_DEVICES = 16

const getDeviceKey = ({productId, deviceId}: TemplateDevice) => [productId, deviceId].join()

/** Returns a key that includes the channel, because channels of the same device are selected independently. */
const getSelectionKey = (device: TemplateDevice) => [getDeviceKey(device), device.channelId ?? undefined].join()

export const isSelected = ({selectedDevices}: TypeGroup, device: TemplateDevice): boolean =>
  selectedDevices.some(one => getSelectionKey(one) === getSelectionKey(device))

export function toggleDevice(group: TypeGroup, device: TemplateDevice): TypeGroup {
  const {selectedDevices} = group
  if (!isSelected(group, device)) return {...group, selectedDevices: [...selectedDevices, device]}
  const otherDevices = selectedDevices.filter(one => getSelectionKey(one) !== getSelectionKey(device))
  return {...group, selectedDevices: otherDevices}
}

/**
 * Whether the device can be selected without exceeding the limit. The limit applies to all actions together and counts
 * each device once, however many of its channels are selected.
 */
export function canSelectDevice(groups: readonly TypeGroup[], device: TemplateDevice): boolean {
  const selectedDevices = groups.flatMap(group => group.selectedDevices)
  const selectedKeys = new Set(selectedDevices.map(getDeviceKey))
  const isCounted = selectedKeys.has(getDeviceKey(device))
  return isCounted || selectedKeys.size < MAX_DEVICES
}
