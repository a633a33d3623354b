import {merge} from '@app/runtime/store/merge'

const initial = {
  /** The server's reason why the user can't buy anything; empty if they can. */
  purchasereason: '',
  /** Whether one of the user's plans has a free slot: for any camera (`user`), or for the camera that the key names. */
  hasUnUsed: {user: false} as Record<string, boolean>,
}
export type PreCheckState = typeof initial

export const preCheck = {state: initial, reducers: {update: merge<PreCheckState>}}
