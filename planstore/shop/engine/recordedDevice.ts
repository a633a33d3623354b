import type {Device} from '../../core/types'

/** What analytics may know of a camera. */
export function recordedDevice(device?: Device): Device | undefined {
  if (!device) return undefined
  const {deviceId, channelId, productId, isShare, strategyStatus} = device
  return {deviceId, channelId, productId, isShare, strategyStatus}
}
