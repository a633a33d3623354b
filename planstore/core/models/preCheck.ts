import {merge} from '@app/runtime/store/merge'

const initial = {
  /** The server's reason why the user can't buy anything; empty if they can. */
  purchasereason: '',
  /** Whether one of the user's plans has a free slot, by camera. The key `user` stands for any camera. */
  hasUnUsed: {user: false} as Record<string, boolean>,
}
export type PreCheckState = typeof initial

export const preCheck = {state: initial, reducers: {update: merge<PreCheckState>}}
