import type {Device} from '../../core/types'

/** Returns the fields of a camera that may be sent to analytics. */
export function toAnalyticsDevice(device?: Device): Device | undefined {
  if (!device) return undefined
  const {deviceId, channelId, productId, isShare, strategyStatus} = device
  return {deviceId, channelId, productId, isShare, strategyStatus}
}
