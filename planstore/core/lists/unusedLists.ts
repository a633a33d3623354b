import {parseNumber} from '@app/runtime/parse/fields'
import {boundCameraKey} from '../cameraKeys'
import {parseCameras} from '../records/parseCamera'
import type {StrategyInfo} from '../records/types'
import {method} from '../request'
import {fetchUserPlansPage} from '../services/plans'
import {supportShare} from '../settings/versionGates'
import type {Device, Id} from '../types'
import type {PageCursor} from './createPagedList'
import type {Page} from './fetchEnoughPages'

interface CamerasResponse {
  deviceList?: unknown
  renewDeviceList?: unknown
  /** Number of cameras that are shared with the user. */
  shareDeviceNum?: unknown
}
const fetchRawCameras = method<{id: Id; isSupportShare: boolean}, CamerasResponse>('vas.protect.DeviceListNeutral')
const fetchRawPage = method<object, CamerasResponse>('vas.protect.DevicePageListNeutral')

/**
 * Fetches all cameras that a plan can be bound to in a single request, in the same order as
 * `createBindableCamerasFetcher`. Not used by any screen yet.
 */
export async function requestCanBindDevices({id}: {id: Id}) {
  const {deviceList, renewDeviceList, shareDeviceNum} = await fetchRawCameras({id, isSupportShare: supportShare()})
  if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList)) throw new Error('The response has no camera list')
  const cameras = (list: unknown, renewFlag: boolean): Device[] =>
    parseCameras(list).map(device => ({...device, renewFlag, key: boundCameraKey(device)}))
  const others = cameras(deviceList, false)
  const devices = [
    ...others.filter(({strategyFlag}) => !strategyFlag),
    ...others.filter(({strategyFlag}) => strategyFlag),
    ...cameras(renewDeviceList, true),
  ]
  return {devices, shareDeviceNum: parseNumber(shareDeviceNum) ?? 0}
}

export const getSharedDeviceCount = async (query?: object): Promise<number | undefined> =>
  parseNumber((await fetchRawPage({...query, offset: 0, limit: 2})).shareDeviceNum)

const PAGE_SIZE = 20

const createPlansFetcher =
  (strategyStatus: 'using' | 'waiting') =>
  async ({pages}: PageCursor): Promise<Page<StrategyInfo>> => {
    const {strategyList, hasNext} = await fetchUserPlansPage({grade: '', strategyStatus}, pages, PAGE_SIZE)
    return {items: strategyList, hasNext}
  }

/**
 * `read` functions for `usePagedList` that fetch the user's plans page by page: the active ones, and those that aren't
 * active yet. Not used by any screen yet.
 */
export const activeStrategy = createPlansFetcher('using')
export const deactiveStrategy = createPlansFetcher('waiting')
