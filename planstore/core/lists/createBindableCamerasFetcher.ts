import {isTrue} from '@app/runtime/parse/fields'
import {boundCameraKey} from '../cameraKeys'
import {parseCameras} from '../records/parseCamera'
import {method} from '../request'
import {supportShare} from '../settings/versionGates'
import type {Device, Id} from '../types'
import {type CameraPage, getIncompleteCameraIds} from './mergeCameraPages'

interface BindableCamerasQuery {
  id?: Id | undefined
  isSupportShare: boolean
  filterByGoods: boolean
  offset: number
  limit: number
}
const fetchRawPage = method<BindableCamerasQuery, {deviceList?: unknown; renewDeviceList?: unknown; hasNext?: boolean}>(
  'vas.protect.DevicePageListNeutral',
)

const PAGE_SIZE = 20

interface BindableCamerasOptions {
  strategyId?: Id | undefined
  /** Cameras already bound to the plan. They come first on the first page and are left out everywhere else. */
  boundCameras?: readonly Device[]
  filterByGoods?: boolean
}

/**
 * Returns a function for `useCameraList` that fetches a page of the cameras that a plan can be bound to: first those
 * without a plan, then those with one, last those whose plan renews.
 */
export const createBindableCamerasFetcher =
  ({strategyId, boundCameras = [], filterByGoods = false}: BindableCamerasOptions) =>
  async (pageIndex: number): Promise<{page: CameraPage; hasNext: boolean}> => {
    const query = {id: strategyId, isSupportShare: supportShare(), filterByGoods}
    const {deviceList, renewDeviceList, hasNext} = await fetchRawPage({
      ...query,
      offset: pageIndex * PAGE_SIZE,
      limit: PAGE_SIZE,
    })
    if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList))
      throw new Error('The response has no camera list')
    const others = (list: unknown, renewFlag: boolean): Device[] =>
      parseCameras(list)
        .map(device => ({...device, renewFlag, key: boundCameraKey(device)}))
        .filter(({key}) => !boundCameras.some(bound => bound.key === key))
    const [free, renewing] = [others(deviceList, false), others(renewDeviceList, true)]
    const rows = [
      ...(pageIndex ? [] : boundCameras),
      ...free.filter(({strategyFlag}) => !strategyFlag),
      ...free.filter(({strategyFlag}) => strategyFlag),
      ...renewing,
    ]
    // Don't hold back the plan's own cameras until the next page has loaded.
    const incompleteIds = getIncompleteCameraIds(free, renewing).filter(
      id => !boundCameras.some(({deviceId}) => deviceId === id),
    )
    return {page: {rows, incompleteIds}, hasNext: isTrue(hasNext)}
  }
