import type {DeviceAction, DeviceCondition, DeviceRecord, PickedDevice} from '../../core/types'

/** Converts a device record to the device fields of a condition or an action. */
export const toDeviceEntity = (device: DeviceRecord) => ({
  ...device,
  entityId: device.deviceId ?? '',
  entityName: device.name ?? '',
  entityType: 'DEVICE' as const,
})

/** Returns the device of a condition or an action that is being edited, together with the item's own fields. */
export const toPickedDevice = (item: DeviceCondition | DeviceAction): PickedDevice => ({
  ...item,
  deviceId: item.entityId,
  name: item.entityName,
})
