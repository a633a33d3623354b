import type {DeviceRecord} from '../../core/types'

/** What a condition or an action carries of its device: the whole record, and what names it. */
export const ofDevice = (device: DeviceRecord) => ({
  ...device,
  entityId: device.deviceId ?? '',
  entityName: device.name ?? '',
  entityType: 'DEVICE' as const,
})
