import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {Device} from '../../core/types'

/** Returns the fields of a camera that may be sent to analytics. */
export function toAnalyticsDevice(device?: Device): Device | undefined {
  if (!device) return undefined
  const {isShare, strategyStatus} = device
  return {...pickDeviceRef(device), isShare, strategyStatus}
}
