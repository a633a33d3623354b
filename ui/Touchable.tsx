import {createTouchable} from './createTouchable'

/** What the primitives press with when their kit gives no touchable of its own. */
export const Touchable = createTouchable({throttleMs: 800})
