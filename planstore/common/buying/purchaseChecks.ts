import {reportError} from '@app/runtime/errors/reportError'
import {dispatch, readStore} from '../../core/appModel'
import {exactDeviceKey} from '../../core/cameraKeys'
import {hasRoom} from '../../core/devices'
import {buildPlansQuery, getPlansWithRoom} from '../../core/lists/createCameraPlansFetcher'
import {fetchUserPlans, PurchasePopCheck} from '../../core/services/plans'
import type {DeviceRef} from '../../core/types'
import {dedupeRequest} from './dedupeRequest'

const USER_KEY = 'user'
/** Returns the key of a stored result. Without a camera, the result is about the user's plans in general. */
const getCheckKey = (device?: Partial<DeviceRef>) => (device?.deviceId ? exactDeviceKey(device) : USER_KEY)

/** Merges the result into the stored ones, so that parallel checks don't overwrite each other. */
function saveHasUnusedPlan(key: string, hasUnused: boolean): void {
  dispatch.preCheck.update({hasUnUsed: {...readStore().preCheck.hasUnUsed, [key]: hasUnused}})
}

/**
 * Fetches whether there is a plan with room, and stores the result. If that fails, returns false but keeps an earlier
 * result.
 */
const updateHasUnusedPlan = (key: string, fetchHasUnused: () => Promise<boolean>): Promise<boolean> =>
  dedupeRequest(key, async () => {
    try {
      const hasUnused = await fetchHasUnused()
      saveHasUnusedPlan(key, hasUnused)
      return hasUnused
    } catch (failure) {
      reportError(failure)
      // If there is no earlier result, store false, because undefined means that the first check hasn't finished.
      saveHasUnusedPlan(key, readStore().preCheck.hasUnUsed[key] ?? false)
      return false
    }
  })

/** Checks whether any of the user's plans has room for another camera. */
export const checkUnusedForUser = (): Promise<boolean> =>
  updateHasUnusedPlan(USER_KEY, async () => {
    const {strategyList} = await fetchUserPlans({grade: ''})
    return strategyList.some(plan => hasRoom(plan))
  })

/** Checks whether any of the user's plans has room for this camera and supports it. */
export const checkUnusedForDevice = (device: Partial<DeviceRef>): Promise<boolean> =>
  updateHasUnusedPlan(getCheckKey(device), async () => {
    const userPlans = await fetchUserPlans(await buildPlansQuery(device))
    return getPlansWithRoom(userPlans).some(({deviceSupport}) => deviceSupport !== false)
  })

/** Fetches and stores the reason why the user can't buy anything, or an empty string if there is none. */
export const checkPermissions = (): Promise<string> => dedupeRequest('permissions', fetchPurchaseBlockReason)

async function fetchPurchaseBlockReason(): Promise<string> {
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
export function getPurchaseFacts(device?: Partial<DeviceRef>): {reason: string; unused: boolean | undefined} {
  const {purchasereason, hasUnUsed} = readStore().preCheck
  return {reason: purchasereason, unused: hasUnUsed[getCheckKey(device)]}
}
