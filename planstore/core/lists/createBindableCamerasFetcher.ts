import {isTrue} from '@app/runtime/parse/fields'
import {method} from '../request'
import {supportShare} from '../settings/versionGates'
import type {Device, Id} from '../types'
import {type CameraPage, getCameraIdsToHoldBack} from './mergeCameraPages'
import {parseBindableCameras, sortBindableCameras} from './parseBindableCameras'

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
    const response = await fetchRawPage({
      id: strategyId,
      isSupportShare: supportShare(),
      filterByGoods,
      offset: pageIndex * PAGE_SIZE,
      limit: PAGE_SIZE,
    })
    const cameras = parseBindableCameras(response)
    const isUnbound = ({key}: Device) => !boundCameras.some(bound => bound.key === key)
    const others = cameras.others.filter(isUnbound)
    const renewing = cameras.renewing.filter(isUnbound)
    const unboundCameras = sortBindableCameras({others, renewing})
    const rows = pageIndex === 0 ? [...boundCameras, ...unboundCameras] : unboundCameras

    // Show the plan's own cameras at once, even if the next page may have more of their lenses.
    const idsToHoldBack = getCameraIdsToHoldBack(others, renewing).filter(
      id => !boundCameras.some(({deviceId}) => deviceId === id),
    )
    return {page: {rows, idsToHoldBack}, hasNext: isTrue(response.hasNext)}
  }
