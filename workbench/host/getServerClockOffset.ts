import type {PhoneSettings} from './types'

const HOUR = 3_600_000

/** Returns how far the server's clock is ahead of the phone's, in milliseconds. */
export const getServerClockOffset = ({clock}: Pick<PhoneSettings, 'clock'>): number =>
  ({right: 0, slow: HOUR, fast: -HOUR})[clock]
