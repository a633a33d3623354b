import {reportError} from '@app/runtime/errors/reportError'
import {dispatch, readStore} from '../../core/appModel'
import {hasRoom} from '../../core/devices'
import {askedCamera, withRoom} from '../../core/lists/plansForCamera'
import {PurchasePopCheck, readOwnPlans} from '../../core/services/plans'
import type {DeviceRef} from '../../core/types'
import {together} from './together'

const OF_USER = 'user'
/** As the caller names the camera. */
const keyOf = (device?: Partial<DeviceRef>) =>
  device?.deviceId ? [device.deviceId, device.channelId, device.productId].join('_') : OF_USER

/** Each answer joins those that stand, so that checks side by side don't undo each other. */
function keepUnused(key: string, hasUnused: boolean): void {
  dispatch.preCheck.update({hasUnUsed: {...readStore().preCheck.hasUnUsed, [key]: hasUnused}})
}

/** Asks, and keeps the answer. After a failure the last one stays, if there is one, and this one is "no". */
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

/** Whether a plan of the user's has a free place. */
export const checkUnusedForUser = (): Promise<boolean> =>
  check(OF_USER, async () => (await readOwnPlans({grade: ''})).strategyList.some(plan => hasRoom(plan)))

/** Whether such a plan has room for this camera. */
export const checkUnusedForDevice = (device: Partial<DeviceRef>): Promise<boolean> =>
  check(keyOf(device), async () => {
    const camera = await askedCamera(device)
    return withRoom(await readOwnPlans({grade: '', bindValid: true, ...camera})).length > 0
  })

/** Asks why the user may buy nothing, and keeps the answer; the empty text when nothing stands in the way. */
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

/** What the last checks said of a camera; without one, of the user. `unused` is missing until the first has ended. */
export function knownFacts(device?: Partial<DeviceRef>): {reason: string; unused: boolean | undefined} {
  const {purchasereason, hasUnUsed} = readStore().preCheck
  return {reason: purchasereason, unused: hasUnUsed[keyOf(device)]}
}
