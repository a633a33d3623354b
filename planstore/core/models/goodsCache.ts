import {merge} from '@app/runtime/store/merge'
import type {GoodsAnswer} from '../goods/types'

const initial = {
  timeOffset: 0,
  nativeOffset: 0,
  /** Lists of offers as the server sent them, by user, charge type and, for one camera, its id. */
  storedGoodsList: null as Record<string, GoodsAnswer> | null,
  /** What the server wanted shown on the goods page, by charge type and camera. */
  displayResultMap: {} as Record<string, unknown>,
  /** By user: when the offer on leaving was first shown. */
  goodsBackRecallModalVisibleTime: undefined as Record<string, number> | undefined,
}
export type GoodsCacheState = typeof initial

/** Offers that outlive a container, so that a page shows them before the server has answered. */
export const vasGoodsDataCache = {
  state: initial,
  reducers: {
    update: merge<GoodsCacheState>,
    /** Lays answers over those of other cameras and users, which may have come meanwhile. */
    keep: (state: GoodsCacheState, answers: Record<string, GoodsAnswer>): GoodsCacheState => ({
      ...state,
      storedGoodsList: {...state.storedGoodsList, ...answers},
    }),
  },
}
