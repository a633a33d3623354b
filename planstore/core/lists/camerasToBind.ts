import {bindKey} from '../devices'
import {records} from '../records/fields'
import {method} from '../request'
import type {Device, Id} from '../types'
import {supportShare} from '../versionGates'
import type {Held} from './createPageList'
import {fillPages, type Page} from './fillPages'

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

/** A page's cameras: those without a plan, those with one, and last those whose plan renews. */
function readCameras({deviceList, renewDeviceList}: {deviceList?: unknown; renewDeviceList?: unknown}): Device[] {
  if (!Array.isArray(deviceList) && !Array.isArray(renewDeviceList)) throw new Error('The answer names no cameras')
  const keyed = (list: unknown, renewFlag: boolean): Device[] =>
    (records(list) as Device[]).map(device => ({...device, renewFlag, key: bindKey(device)}))
  const free = keyed(deviceList, false)
  return [
    ...free.filter(({strategyFlag}) => !strategyFlag),
    ...free.filter(({strategyFlag}) => strategyFlag),
    ...keyed(renewDeviceList, true),
  ]
}

/** Cameras that a plan can be bound to, a screenful at a time, as `usePages` reads them. */
export const camerasToBind =
  ({strategyId, filterByGoods = false}: {strategyId?: Id; filterByGoods?: boolean}) =>
  ({pages}: Held): Promise<Page<Device>> =>
    fillPages(
      async page => {
        const place = {offset: page * A_PAGE, limit: A_PAGE}
        const answer = await askPage({id: strategyId, isSupportShare: supportShare(), filterByGoods, ...place})
        return {items: readCameras(answer), hasNext: answer.hasNext === true}
      },
      {want: A_PAGE, from: pages},
    )
