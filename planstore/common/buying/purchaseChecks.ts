import {reportError} from '@app/runtime/errors/reportError'
import {dispatch, readStore} from '../../core/appModel'
import {hasRoom} from '../../core/devices'
import {askedCamera, withRoom} from '../../core/lists/plansForCamera'
import {PurchasePopCheck, readOwnPlans} from '../../core/services/plans'
import type {DeviceRef} from '../../core/types'
import {together} from './together'

const OF_USER = 'user'
/** Builds the key of a stored check result from the camera's IDs, exactly as the caller passed them. */
const keyOf = (device?: Partial<DeviceRef>) =>
  device?.deviceId ? [device.deviceId, device.channelId, device.productId].join('_') : OF_USER

/** Merges the result into the stored ones, so that parallel checks don't overwrite each other. */
function keepUnused(key: string, hasUnused: boolean): void {
  dispatch.preCheck.update({hasUnUsed: {...readStore().preCheck.hasUnUsed, [key]: hasUnused}})
}

/** Runs a check and stores its result. If the check fails, it returns false and keeps the previously stored result. */
const check = (key: string, ask: () => Promise<boolean>): Promise<boolean> =>
  together(key, async () => {
    try {
      const hasUnused = await ask()
      keepUnused(key, hasUnused)
      return hasUnused
    } catch (failure) {
      reportError(failure)
      keepUnused(key, readStore().preCheck.hasUnUsed[key] ?? false)
      return false
    }
  })

/** Whether any of the user's plans has room for another camera. */
export const checkUnusedForUser = (): Promise<boolean> =>
  check(OF_USER, async () => (await readOwnPlans({grade: ''})).strategyList.some(plan => hasRoom(plan)))

/** Whether any of the user's plans has room for this camera. */
export const checkUnusedForDevice = (device: Partial<DeviceRef>): Promise<boolean> =>
  check(keyOf(device), async () => {
    const camera = await askedCamera(device)
    return withRoom(await readOwnPlans({grade: '', bindValid: true, ...camera})).length > 0
  })

/**
 * Fetches and stores the reason why the user can't buy anything. An empty string means that nothing prevents a
 * purchase.
 */
export const checkPermissions = (): Promise<string> => together('permissions', askPermissions)

async function askPermissions(): Promise<string> {
  try {
    const {reason = ''} = await PurchasePopCheck({getThird: true, getContact: true})
    dispatch.preCheck.update({purchasereason: reason})
    return reason
  } catch (failure) {
    reportError(failure)
    return ''
  }
}

/**
 * Returns the results of the last checks for a camera, or for the user if no camera is given. `unused` is undefined
 * until a camera's first check has finished.
 */
export function knownFacts(device?: Partial<DeviceRef>): {reason: string; unused: boolean | undefined} {
  const {purchasereason, hasUnUsed} = readStore().preCheck
  return {reason: purchasereason, unused: hasUnUsed[keyOf(device)]}
}
