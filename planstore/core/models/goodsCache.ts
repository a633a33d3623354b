import {merge} from '@app/runtime/store/merge'
import type {GoodsResponse} from '../goods/types'

type GoodsResponses = Record<string, GoodsResponse>

const initial = {
  // Unused. The clock offsets are in the `dataCache` model.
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

/**
 * Returns the user and the camera that a key from `getGoodsCacheKey` contains, or undefined if its list isn't for a
 * single camera.
 */
function getUserAndCamera(key: string): string | undefined {
  const match = /^(.*)_(?:vip|aiInsight)Strategy_(.+)$/.exec(key)
  if (!match) return undefined
  const [, userId, deviceId] = match
  return `${userId}_${deviceId}`
}

/** Drops the offer lists of all cameras except the ones whose shop was opened last. */
function dropOldCameras(responses: GoodsResponses): GoodsResponses {
  const newestFirst = Object.keys(responses).reverse()
  const cameras = newestFirst.map(getUserAndCamera).filter(camera => camera !== undefined)
  const keptCameras = [...new Set(cameras)].slice(0, MAX_CACHED_CAMERAS)
  const keptResponses = Object.entries(responses).filter(([key]) => {
    const camera = getUserAndCamera(key)
    return camera === undefined || keptCameras.includes(camera)
  })
  return Object.fromEntries(keptResponses)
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
    keep(state: GoodsCacheState, newResponses: GoodsResponses): GoodsCacheState {
      const cached = Object.entries(state.storedGoodsList ?? {})
      // Without this filter, a replaced response would keep its old place instead of moving to the end.
      const otherResponses = Object.fromEntries(cached.filter(([key]) => !Object.hasOwn(newResponses, key)))
      return {...state, storedGoodsList: dropOldCameras({...otherResponses, ...newResponses})}
    },
  },
}
