import {session} from '@app/runtime/session'
import type {ChargeType, DeviceRef} from '../../core/types'

/**
 * Returns the cache key of a list of offers. The list for a single camera has its own key, all others of a user and
 * charge type share one.
 */
export function getGoodsCacheKey(chargeType: ChargeType, devices: readonly DeviceRef[] = []): string {
  const keyParts = [session.userId, chargeType]
  const [firstCamera] = devices
  if (firstCamera && devices.length === 1) keyParts.push(firstCamera.deviceId)
  return keyParts.join('_')
}
