export interface PaidDevice {
  deviceId: string
  channelId: string
  productId?: string
  isMultiCamera?: unknown
}

/** Converts a device to the format used in orders. */
export function formatDevice(device?: Partial<PaidDevice> | null): PaidDevice | undefined {
  if (!device?.deviceId) return undefined
  const {deviceId, channelId, productId, isMultiCamera} = device
  const hasProduct = Boolean(productId) && productId !== '-1'
  return {deviceId, channelId: channelId || '0', productId: hasProduct ? productId : undefined, isMultiCamera}
}
