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
function keepUnused(key: string, hasUnused: boolean): boolean {
  dispatch.preCheck.update({hasUnUsed: {...readStore().preCheck.hasUnUsed, [key]: hasUnused}})
  return hasUnused
}

/** After a failure the last answer stays, and this one is "no". */
const orNo = (check: Promise<boolean>): Promise<boolean> =>
  check.catch(failure => {
    reportError(failure)
    return false
  })

/** Asks whether a plan of the user's has a free place, and keeps the answer. */
export const checkUnusedForUser = (): Promise<boolean> =>
  together(OF_USER, () =>
    orNo(
      readOwnPlans({grade: ''}).then(({strategyList}) =>
        keepUnused(
          OF_USER,
          strategyList.some(plan => hasRoom(plan)),
        ),
      ),
    ),
  )

/** Asks whether such a plan has room for this camera, and keeps the answer. */
export const checkUnusedForDevice = (device: Partial<DeviceRef>): Promise<boolean> =>
  together(keyOf(device), () =>
    orNo(
      askedCamera(device)
        .then(camera => readOwnPlans({grade: '', bindValid: true, ...camera}))
        .then(plans => keepUnused(keyOf(device), withRoom(plans).length > 0)),
    ),
  )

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
