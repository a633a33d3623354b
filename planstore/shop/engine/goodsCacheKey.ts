import {session} from '@app/runtime/session'
import type {ChargeType, DeviceRef} from '../../core/types'

/** Names a stored list of offers: of the user, or for the one camera that a page was opened for. */
export const goodsCacheKey = (chargeType: ChargeType, devices: readonly DeviceRef[] = []): string =>
  [session.userId, chargeType, ...(devices.length === 1 ? devices.map(({deviceId}) => deviceId) : [])].join('_')
