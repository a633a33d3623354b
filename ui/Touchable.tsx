import {createTouchable} from './createTouchable'

/** Default touchable of the UI primitives, for kits without a touchable of their own. */
export const Touchable = createTouchable({throttleMs: 800})
