import {merge} from '@app/runtime/store/merge'

const initial = {
  /** Why the server lets the user buy nothing; empty when it does. */
  purchasereason: '',
  /** Whether a bought plan has a free place: for the user's cameras (`user`), or for the one that a key names. */
  hasUnUsed: {user: false} as Record<string, boolean>,
}
export type PreCheckState = typeof initial

export const preCheck = {state: initial, reducers: {update: merge<PreCheckState>}}
