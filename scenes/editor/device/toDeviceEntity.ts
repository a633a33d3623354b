import type {DeviceRecord} from '../../core/types'

/** Converts a device record to the device fields of a condition or an action. */
export const toDeviceEntity = (device: DeviceRecord) => ({
  ...device,
  entityId: device.deviceId ?? '',
  entityName: device.name ?? '',
  entityType: 'DEVICE' as const,
})
