import {formatDeviceCamera} from '../deviceInfo'
import {bool2string, hasRoom} from '../devices'
import type {StrategyInfo} from '../records/types'
import {fetchUserPlansPage, type UserPlans} from '../services/plans'
import type {DeviceRef} from '../types'
import type {PageCursor} from './createPagedList'
import {fetchEnoughPages, type Page} from './fetchEnoughPages'

const PAGE_SIZE = 20

/**
 * Builds the camera fields of requests that list plans. Without a camera, the fields are left out instead of sent
 * empty.
 */
export async function buildCameraQuery({deviceId, channelId, productId}: Partial<DeviceRef>) {
  if (!deviceId) return {}
  const device = {deviceId, channelId, productId}
  return {...device, isMultiCamera: bool2string(await formatDeviceCamera(device))}
}

/** Builds the request for the user's plans with room for a camera. Without a camera, one free slot is enough. */
export async function buildPlansQuery(device: Partial<DeviceRef>) {
  const camera = await buildCameraQuery(device)
  return {grade: '', bindValid: true, filterByGoods: Boolean(device.deviceId), ...camera}
}

/** Returns the plans with enough free camera slots for the requested camera. */
export const getPlansWithRoom = ({strategyList, deviceInfo}: UserPlans): StrategyInfo[] =>
  strategyList.filter(plan => hasRoom(plan, Number(deviceInfo?.multiView) || 1))

/**
 * Creates a `read` function for `usePagedList` that fetches the user's plans with enough free slots for a camera.
 * Without a camera, one free slot is enough.
 */
export const createCameraPlansFetcher =
  (device: Partial<DeviceRef>) =>
  async ({pages}: PageCursor): Promise<Page<StrategyInfo>> => {
    const query = await buildPlansQuery(device)
    const fetchPage = async (pageIndex: number) => {
      const {hasNext, ...plans} = await fetchUserPlansPage(query, pageIndex, PAGE_SIZE)
      return {items: getPlansWithRoom(plans), hasNext}
    }
    return fetchEnoughPages(fetchPage, {minRows: PAGE_SIZE, from: pages})
  }
