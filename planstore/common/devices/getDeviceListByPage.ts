import {buyingOrder} from '../../core/devices'
import {records} from '../../core/records/fields'
import {getDeviceStrategyStatusPageList} from '../../core/services/device'
import type {Device, Id} from '../../core/types'

/** A page of the user's cameras with the state of their plans, those first that need one. `paasOnly`: for a platform card. */
export async function getDeviceListByPage(
  page: number,
  paasOnly = false,
  limit = 16,
  more?: {goodsId?: Id; queryAiInsight?: true},
): Promise<{devices: Device[]; hasNextPage: boolean}> {
  const {deviceList, hasNext} = await getDeviceStrategyStatusPageList({offset: page * limit, limit, ...more})
  const named = records(deviceList).filter(({deviceId}) => deviceId) as Device[]
  return {devices: buyingOrder(named, paasOnly), hasNextPage: hasNext === true}
}
