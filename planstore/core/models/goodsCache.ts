import {merge} from '@app/runtime/store/merge'
import type {GoodsResponse} from '../goods/types'

type GoodsResponses = Record<string, GoodsResponse>

const initial = {
  timeOffset: 0,
  nativeOffset: 0,
  /**
   * Offer lists as sent by the server, keyed by user, charge type and, for a single camera, its ID. The newest come
   * last.
   */
  storedGoodsList: null as GoodsResponses | null,
  /** Cached responses that determine what the goods screen shows, by `getGoodsCacheKey` and kind of response. */
  displayResultMap: {} as Record<string, unknown>,
  /** Start of the period in which the retention offer is shown, by user ID. */
  goodsBackRecallModalVisibleTime: undefined as Record<string, number> | undefined,
}
export type GoodsCacheState = typeof initial

/**
 * Number of cameras whose offers are cached. Each takes about 100 KB, and Android can't read a stored entry over 2 MB.
 */
const MAX_CACHED_CAMERAS = 10

/** Returns the user and the camera of a cache key, or undefined if its list isn't for a single camera. */
const getCameraOfKey = (key: string) => /^(.*_)(?:vip|aiInsight)Strategy_(.+)$/.exec(key)?.slice(1).join('')

/** Drops the offer lists of all cameras except the ones whose shop was opened last. */
function dropOldCameras(responses: GoodsResponses): GoodsResponses {
  const newestFirst = Object.keys(responses).reverse()
  const cameras = [...new Set(newestFirst.flatMap(key => getCameraOfKey(key) ?? []))].slice(0, MAX_CACHED_CAMERAS)
  const isKept = (key: string) => cameras.includes(getCameraOfKey(key) ?? '') || !getCameraOfKey(key)
  return Object.fromEntries(Object.entries(responses).filter(([key]) => isKept(key)))
}

/** Cached offers that outlive a container, so that the shop can show them before the server responds. */
export const vasGoodsDataCache = {
  state: initial,
  reducers: {
    update: merge<GoodsCacheState>,
    /**
     * Adds responses to the cached ones, keeping those of other cameras and users that may have arrived in the
     * meantime.
     */
    keep(state: GoodsCacheState, answers: GoodsResponses): GoodsCacheState {
      const others = Object.entries(state.storedGoodsList ?? {}).filter(([key]) => !Object.hasOwn(answers, key))
      return {...state, storedGoodsList: dropOldCameras({...Object.fromEntries(others), ...answers})}
    },
  },
}
