import {toRecord} from '@app/runtime/parse/toRecord'
import {dispatch, readStore} from '../../core/appModel'
import type {Device} from '../../core/types'
import {getGoodsCacheKey} from './getGoodsCacheKey'

/** Kinds of cached responses: display settings, personalized benefits, memory card status and promotion. */
type CachedResponseKey = 'page' | 'rights' | 'card' | 'promotion'

const buildCacheKey = (responseKey: CachedResponseKey, devices: Device[]) =>
  `${getGoodsCacheKey('vipStrategy', devices)}_${responseKey}`

/** Caches a response for the next visit. */
export function cacheResponse(responseKey: CachedResponseKey, devices: Device[], response: unknown): void {
  const {displayResultMap} = readStore().vasGoodsDataCache
  dispatch.vasGoodsDataCache.update({
    displayResultMap: {...displayResultMap, [buildCacheKey(responseKey, devices)]: response},
  })
}

export function getCachedResponse(responseKey: CachedResponseKey, devices: Device[]) {
  const {displayResultMap} = readStore().vasGoodsDataCache
  return toRecord(displayResultMap?.[buildCacheKey(responseKey, devices)])
}
