import {isTrue} from '@app/runtime/read/fields'
import {bindKey} from '../devices'
import {readCameras} from '../records/readCamera'
import {method} from '../request'
import {supportShare} from '../settings/versionGates'
import type {Device, Id} from '../types'
import {type CameraPage, lastCameras} from './cameraRows'

interface Query {
  id?: Id | undefined
  isSupportShare: boolean
  filterByGoods: boolean
  offset: number
  limit: number
}
const askPage = method<Query, {deviceList?: unknown; renewDeviceList?: unknown; hasNext?: boolean}>(
  'vas.protect.DevicePageListNeutral',
)

const A_PAGE = 20

interface Binding {
  strategyId?: Id | undefined
  /** Cameras already bound to the plan. They come first on the first page and are left out everywhere else. */
  own?: readonly Device[]
  filterByGoods?: boolean
}

/**
 * Returns a function for `useCameraList` that fetches a page of the cameras that a plan can be bound to: first those
 * without a plan, then those with one, last those whose plan renews.
 */
export const camerasToBind =
  ({strategyId, own = [], filterByGoods = false}: Binding) =>
  async (place: number): Promise<{page: CameraPage; hasNext: boolean}> => {
    const query = {id: strategyId, isSupportShare: supportShare(), filterByGoods}
    const {deviceList, renewDeviceList, hasNext} = await askPage({...query, offset: place * A_PAGE, limit: A_PAGE})
    if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList)) throw new Error('The answer names no cameras')
    const others = (list: unknown, renewFlag: boolean): Device[] =>
      readCameras(list)
        .map(device => ({...device, renewFlag, key: bindKey(device)}))
        .filter(({key}) => !own.some(bound => bound.key === key))
    const [free, renewing] = [others(deviceList, false), others(renewDeviceList, true)]
    const rows = [
      ...(place ? [] : own),
      ...free.filter(({strategyFlag}) => !strategyFlag),
      ...free.filter(({strategyFlag}) => strategyFlag),
      ...renewing,
    ]
    // Show the plan's own cameras immediately, without waiting for the next page.
    const open = lastCameras(free, renewing).filter(id => !own.some(({deviceId}) => deviceId === id))
    return {page: {rows, open}, hasNext: isTrue(hasNext)}
  }
