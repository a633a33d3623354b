interface Device {
  apId?: string
  productId?: string
  channelId?: string
  deviceId?: string
}

/** Returns how a device is connected, based on the IDs that it has. */
export function deviceType({apId, productId, channelId, deviceId}: Device): string {
  if (apId) return 'device_ap'
  if (productId) return 'device_iot'
  if (channelId) return 'device_channel'
  return deviceId ? 'device_bluetooth' : ''
}
