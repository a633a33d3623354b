import {toRecord} from '@app/runtime/parse/toRecord'
import {parseCachedStatus} from '../../common/plans/parseCachedStatus'
import {readStore} from '../../core/appModel'
import {caches} from '../../core/caches'
import {exactDeviceKey} from '../../core/cameraKeys'
import type {CachedDeviceStatus} from '../../core/models/dataCache'
import {parseRecords} from '../../core/records/fields'
import type {CheapestOffer} from '../../core/services/goods'
import type {DeviceRef} from '../../core/types'
import type {ServiceData} from './buildServicePage'
import {type FreeOffers, parseCachedFreePlan} from './freeOffers'
import type {IspInfo} from './parseIspInfo'

/**
 * Returns a camera's status cached on the last visit. Searches the cached list for the camera's key with the user's ID,
 * and then for the key without it, whose entry belongs to the signed-in user, too.
 */
export function getCachedDeviceStatus(device: DeviceRef): CachedDeviceStatus | undefined {
  const keyWithoutUser = exactDeviceKey(device)
  const entry =
    caches.deviceStrategyStore.read(device) ??
    readStore().dataCache.deviceStrategyStore.find(({key}) => key === keyWithoutUser)
  return entry?.data ? entry : undefined
}

/** Parses the cached data for a camera's service screen. Omits data that isn't cached or has the wrong type. */
export function parseCachedServiceData({data, firstStrategy, cards}: CachedDeviceStatus): Partial<ServiceData> {
  const {agentDevices, shapeDetectionOpen, recommendedStrategyList, free, isp} = toRecord(cards) ?? {}
  const freeOffers = Array.isArray(toRecord(free)?.levels) ? (free as FreeOffers) : {levels: []}
  const serviceData: Partial<ServiceData> = {
    status: parseCachedStatus(data),
    free: {...freeOffers, card: parseCachedFreePlan(firstStrategy)},
  }
  if (Array.isArray(agentDevices)) serviceData.agentDevices = parseRecords(agentDevices)
  if (typeof shapeDetectionOpen === 'boolean') serviceData.shapeDetectionOpen = shapeDetectionOpen
  if (Array.isArray(recommendedStrategyList))
    serviceData.recommendedStrategyList = parseRecords(recommendedStrategyList) as CheapestOffer[]
  if (toRecord(isp)) serviceData.isp = isp as IspInfo
  return serviceData
}
