import {session} from '@app/runtime/session'
import type {ChargeType, DeviceRef} from '../../core/types'

/**
 * Returns the cache key of a list of offers. The list for a single camera has its own key, all others of a user and
 * charge type share one.
 */
export const getGoodsCacheKey = (chargeType: ChargeType, devices: readonly DeviceRef[] = []): string =>
  [session.userId, chargeType, ...(devices.length === 1 ? devices.map(({deviceId}) => deviceId) : [])].join('_')
