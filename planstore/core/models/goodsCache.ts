import {merge} from '@app/runtime/store/merge'
import type {GoodsAnswer} from '../goods/types'

type Answers = Record<string, GoodsAnswer>

const initial = {
  timeOffset: 0,
  nativeOffset: 0,
  /** Lists of offers as the server sent them, by user, charge type and, for one camera, its id. The newest come last. */
  storedGoodsList: null as Answers | null,
  /** What the server wanted shown on the goods page, by charge type and camera. */
  displayResultMap: {} as Record<string, unknown>,
  /** By user: when the offer on leaving was first shown. */
  goodsBackRecallModalVisibleTime: undefined as Record<string, number> | undefined,
}
export type GoodsCacheState = typeof initial

/** Each camera's offers take 100 KB, and Android's storage reads no entry above 2 MB. */
const CAMERAS_KEPT = 10

/** The user and the camera that a list is for; nothing for the lists of a user. */
const cameraOf = (key: string) => /^(.*_)(?:vip|aiInsight)Strategy_(.+)$/.exec(key)?.slice(1).join('')

/** Without the lists of all cameras but those whose shop was opened last. */
function newestOf(answers: Answers): Answers {
  const newestFirst = Object.keys(answers).reverse()
  const cameras = [...new Set(newestFirst.flatMap(key => cameraOf(key) ?? []))].slice(0, CAMERAS_KEPT)
  const isKept = (key: string) => cameras.includes(cameraOf(key) ?? '') || !cameraOf(key)
  return Object.fromEntries(Object.entries(answers).filter(([key]) => isKept(key)))
}

/** Offers that outlive a container, so that a page shows them before the server has answered. */
export const vasGoodsDataCache = {
  state: initial,
  reducers: {
    update: merge<GoodsCacheState>,
    /** Lays answers over those of other cameras and users, which may have come meanwhile. */
    keep(state: GoodsCacheState, answers: Answers): GoodsCacheState {
      const others = Object.entries(state.storedGoodsList ?? {}).filter(([key]) => !Object.hasOwn(answers, key))
      return {...state, storedGoodsList: newestOf({...Object.fromEntries(others), ...answers})}
    },
  },
}
