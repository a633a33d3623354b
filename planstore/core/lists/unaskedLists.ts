import {number} from '@app/runtime/read/fields'
import {bindKey} from '../devices'
import {readCameras} from '../records/readCamera'
import type {StrategyInfo} from '../records/types'
import {method} from '../request'
import {readPageOfPlans} from '../services/plans'
import {supportShare} from '../settings/versionGates'
import type {Device, Id} from '../types'
import type {Held} from './createPageList'
import type {Page} from './fillPages'

interface Cameras {
  deviceList?: unknown
  renewDeviceList?: unknown
  /** Number of cameras that are shared with the user. */
  shareDeviceNum?: unknown
}
const askAll = method<{id: Id; isSupportShare: boolean}, Cameras>('vas.protect.DeviceListNeutral')
const askPage = method<object, Cameras>('vas.protect.DevicePageListNeutral')

/**
 * Fetches all cameras that a plan can be bound to in a single request, in the same order as `camerasToBind`. Not used
 * by any screen yet.
 */
export async function requestCanBindDevices({id}: {id: Id}) {
  const {deviceList, renewDeviceList, shareDeviceNum} = await askAll({id, isSupportShare: supportShare()})
  if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList)) throw new Error('The answer names no cameras')
  const cameras = (list: unknown, renewFlag: boolean): Device[] =>
    readCameras(list).map(device => ({...device, renewFlag, key: bindKey(device)}))
  const others = cameras(deviceList, false)
  const devices = [
    ...others.filter(({strategyFlag}) => !strategyFlag),
    ...others.filter(({strategyFlag}) => strategyFlag),
    ...cameras(renewDeviceList, true),
  ]
  return {devices, shareDeviceNum: number(shareDeviceNum) ?? 0}
}

export const getSharedDeviceCount = async (query?: object): Promise<number | undefined> =>
  number((await askPage({...query, offset: 0, limit: 2})).shareDeviceNum)

const A_PAGE = 20

const plansThatAre =
  (strategyStatus: 'using' | 'waiting') =>
  async ({pages}: Held): Promise<Page<StrategyInfo>> => {
    const {strategyList, hasNext} = await readPageOfPlans({grade: '', strategyStatus}, pages, A_PAGE)
    return {items: strategyList, hasNext}
  }

/**
 * `read` functions for `usePages` that fetch the user's plans page by page: the active ones, and those that aren't
 * active yet. Not used by any screen yet.
 */
export const activeStrategy = plansThatAre('using')
export const deactiveStrategy = plansThatAre('waiting')
