/*
 * Requests the offers of some charge types for a set of cameras, and caches them under keys that
 * the caller chooses. `requestGoods` hides whether a single or a batch request was sent, so the
 * loop can look up each response by its type. The cache is written once, after the loop, so a
 * failed request leaves it alone.
 */
import {dispatch} from '../../core/appModel'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import type {GoodsResponse} from '../../core/goods/types'
import {type GoodsQuery, getBatchConsumerGoods, getConsumerGoodsList, pickDeviceFields} from '../../core/services/goods'
import type {ChargeType, Device} from '../../core/types'

interface GoodsRequest {
  /** Several types are fetched with a single request. */
  chargeTypes: ChargeType[]
  devices: Device[]
  /** Fields that override the request's defaults. */
  fields?: GoodsQuery
  /**
   * Must return a different key for each requested type, otherwise a later type replaces an
   * earlier one in the cache entries.
   */
  getCacheKey(chargeType: ChargeType): string
}
export type GoodsResponses = Partial<Record<ChargeType, GoodsResponse>>

/** Name of `fetchGoods` in the error log, where it keeps its old name. */
const LOG_NAME = 'useGoodsList'

/** Fetches the server's offers and caches them for the next visit. Logs and rethrows failures. */
export async function fetchGoods({chargeTypes, devices, fields, getCacheKey}: GoodsRequest): Promise<GoodsResponses> {
  const query = {deviceList: devices.map(pickDeviceFields), ...fields}
  try {
    const responses = await requestGoods(chargeTypes, query)
    const received: GoodsResponses = {}
    const cacheEntries: Record<string, GoodsResponse> = {}
    for (const chargeType of chargeTypes) {
      const response = responses[chargeType]
      // A response without offers is reported but is no failure: it is still cached and returned.
      // A missing response is reported as well, but gets no entry in either object.
      if (!response?.groupItems?.length) {
        reportGoodsError('Product list from server is empty', LOG_NAME, undefined, {
          requestParams: {goodsType: chargeType, ...query},
          result: response,
        })
      }
      if (response) {
        received[chargeType] = response
        cacheEntries[getCacheKey(chargeType)] = response
      }
    }
    dispatch.vasGoodsDataCache.keep(cacheEntries)
    return received
  } catch (failure) {
    reportGoodsError('Failed to fetch product list', LOG_NAME, failure, {
      requestParams: {goodsType: chargeTypes, ...query},
    })
    throw failure
  }
}

async function requestGoods(chargeTypes: ChargeType[], query: GoodsQuery): Promise<GoodsResponses> {
  const [firstType] = chargeTypes
  // An empty list of types falls through to the batch request.
  if (firstType && chargeTypes.length === 1) {
    const response = await getConsumerGoodsList({goodsType: firstType, ...query})
    // Wraps the response to match the shape of a batch. A null response becomes an empty object,
    // so the type stays in the result, whereas a null batch response leaves no types at all.
    return {[firstType]: response ?? {}}
  }
  const responses = await getBatchConsumerGoods({goodsType: chargeTypes, ...query})
  return responses ?? {}
}
