import type {Settings} from './types'

const HOUR = 3_600_000

/** How far the server's clock runs ahead of the phone's, in milliseconds. */
export const serverMinusPhone = ({clock}: Pick<Settings, 'clock'>): number =>
  ({right: 0, slow: HOUR, fast: -HOUR})[clock]
