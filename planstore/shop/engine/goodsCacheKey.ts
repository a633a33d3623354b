import {session} from '@app/runtime/session'
import type {ChargeType, DeviceRef} from '../../core/types'

/** Returns the cache key of a list of offers: per user, or per camera if the screen was opened for a single one. */
export const goodsCacheKey = (chargeType: ChargeType, devices: readonly DeviceRef[] = []): string =>
  [session.userId, chargeType, ...(devices.length === 1 ? devices.map(({deviceId}) => deviceId) : [])].join('_')
