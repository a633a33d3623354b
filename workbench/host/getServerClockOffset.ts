import type {PhoneSettings} from './types'

const HOUR_MS = 3_600_000
const offsets: Record<PhoneSettings['clock'], number> = {right: 0, slow: HOUR_MS, fast: -HOUR_MS}

/** Returns how far the server's clock is ahead of the phone's, in milliseconds. */
export const getServerClockOffset = ({clock}: Pick<PhoneSettings, 'clock'>): number => offsets[clock]
