import {merge} from '@app/runtime/store/merge'

const initial = {
  /** The cheapest offers, sorted by price per day. */
  cheapGoodsList: [] as {dailySalePrice?: number | string; curName?: string; symbol?: string}[],
}
export type UserLevelState = typeof initial

export const userLevelData = {state: initial, reducers: {update: merge<UserLevelState>}}
