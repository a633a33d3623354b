/*
 * Builds a loader that is bound to some charge types and a way to name their cache entries, while
 * each load supplies the cameras and extra request fields. A load sends a single or a batch
 * request, reports types without offers, passes the answers to the cache in one call and returns
 * them by charge type. If the request fails, the cache call is skipped.
 */
import {dispatch} from '../../core/appModel'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import type {GoodsResponse} from '../../core/goods/types'
import {type GoodsQuery, getBatchConsumerGoods, getConsumerGoodsList, pickDeviceFields} from '../../core/services/goods'
import type {ChargeType, Device} from '../../core/types'
import {getGoodsCacheKey} from './getGoodsCacheKey'

interface GoodsFetcherOptions {
  /** Several types are fetched with a single request. */
  chargeTypes: ChargeType[]
  cacheKey?(chargeType: ChargeType): string
}
interface GoodsLoadOptions {
  devices: Device[]
  /** Fields that override the request's defaults. */
  fields?: GoodsQuery
}
export type GoodsResponses = Partial<Record<ChargeType, GoodsResponse>>

async function fetchGoodsByType(chargeTypes: ChargeType[], query: GoodsQuery): Promise<GoodsResponses> {
  const [only] = chargeTypes
  // An empty list of types takes the batch path, too, as there is no type to request on its own.
  if (chargeTypes.length > 1 || !only) return (await getBatchConsumerGoods({goodsType: chargeTypes, ...query})) ?? {}
  // A null answer becomes an empty object, which counts as received: it is reported as empty, but
  // still cached and returned.
  return {[only]: (await getConsumerGoodsList({goodsType: only, ...query})) ?? {}}
}

/**
 * Returns a loader for the server's offers. Responses are cached for the next visit, failures are logged and rethrown.
 */
export function createGoodsFetcher({chargeTypes, cacheKey = getGoodsCacheKey}: GoodsFetcherOptions) {
  return {
    async load({devices, fields}: GoodsLoadOptions): Promise<GoodsResponses> {
      const query = {deviceList: devices.map(pickDeviceFields), ...fields}
      try {
        const answers = await fetchGoodsByType(chargeTypes, query)
        // Drops types without an answer. If two types are requested and one is answered, the cache
        // gets one entry and the result has one key.
        const known = chargeTypes.flatMap(type => (answers[type] ? [[type, answers[type]] as const] : []))
        for (const type of chargeTypes) {
          if (!answers[type]?.groupItems?.length)
            reportGoodsError('Product list from server is empty', 'useGoodsList', undefined, {
              requestParams: {goodsType: type, ...query},
              result: answers[type],
            })
        }
        dispatch.vasGoodsDataCache.keep(Object.fromEntries(known.map(([type, answer]) => [cacheKey(type), answer])))
        return Object.fromEntries(known)
      } catch (failure) {
        reportGoodsError('Failed to fetch product list', 'useGoodsList', failure, {
          requestParams: {goodsType: chargeTypes, ...query},
        })
        throw failure
      }
    },
  }
}
