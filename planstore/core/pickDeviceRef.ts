import type {DeviceRef} from './types'

/** Returns only the IDs of a camera, without its other fields. A missing ID stays undefined. */
export function pickDeviceRef(device: DeviceRef): DeviceRef
export function pickDeviceRef(device: Partial<DeviceRef>): Partial<DeviceRef>
export function pickDeviceRef({deviceId, channelId, productId}: Partial<DeviceRef>): Partial<DeviceRef> {
  return {deviceId, channelId, productId}
}
