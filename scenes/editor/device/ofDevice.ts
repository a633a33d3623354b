import type {DeviceRecord} from '../../core/types'

/**
 * Returns the device fields of a condition or an action: the whole device record, plus its ID, name and type as an
 * entity.
 */
export const ofDevice = (device: DeviceRecord) => ({
  ...device,
  entityId: device.deviceId ?? '',
  entityName: device.name ?? '',
  entityType: 'DEVICE' as const,
})
