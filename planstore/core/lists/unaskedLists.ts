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
  /** How many are shared with the user. */
  shareDeviceNum?: unknown
}
const askAll = method<{id: Id; isSupportShare: boolean}, Cameras>('vas.protect.DeviceListNeutral')
const askPage = method<object, Cameras>('vas.protect.DevicePageListNeutral')

/** All cameras that a plan can be bound to at once, in the order of `camerasToBind`. No page asks for them yet. */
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

/** The user's plans in use, and those that wait, a page at a time, as `usePages` reads them. No page lists them so yet. */
export const activeStrategy = plansThatAre('using')
export const deactiveStrategy = plansThatAre('waiting')
