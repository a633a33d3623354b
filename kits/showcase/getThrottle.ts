import type {Throttle} from '@app/ui/Touchable'

const THROTTLE_MS = 300

/** Returns the throttle of the showcase's buttons. By default, they accept the next press sooner than other buttons. */
export const getThrottle = (throttle: Throttle = true): Throttle => (throttle === true ? THROTTLE_MS : throttle)
