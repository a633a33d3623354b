import {parseNumber} from '@app/runtime/parse/fields'
import type {StrategyInfo} from '../records/types'
import {method} from '../request'
import {fetchUserPlansPage} from '../services/plans'
import {supportShare} from '../settings/versionGates'
import type {Id} from '../types'
import type {PageCursor} from './createPagedList'
import type {Page} from './fetchEnoughPages'
import {parseBindableCameras, sortBindableCameras} from './parseBindableCameras'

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
  const response = await fetchRawCameras({id, isSupportShare: supportShare()})
  const devices = sortBindableCameras(parseBindableCameras(response))
  return {devices, shareDeviceNum: parseNumber(response.shareDeviceNum) ?? 0}
}

export async function getSharedDeviceCount(query?: object): Promise<number | undefined> {
  const {shareDeviceNum} = await fetchRawPage({...query, offset: 0, limit: 2})
  return parseNumber(shareDeviceNum)
}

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
