import type {Settings} from './types'

const HOUR = 3_600_000

/** Returns how far the server's clock is ahead of the phone's, in milliseconds. */
export const serverMinusPhone = ({clock}: Pick<Settings, 'clock'>): number =>
  ({right: 0, slow: HOUR, fast: -HOUR})[clock]
