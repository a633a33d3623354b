const DAY_MS = 24 * 3600 * 1000
/** Time during which the retention offer is shown, from its first showing. */
export const OFFER_WINDOW_MS = DAY_MS
/** Minimum time from the start of one window to the start of the next. */
const MIN_INTERVAL_MS = 7 * DAY_MS

/**
 * Returns when the current window of the retention offer started, which is now if there is a new one. Returns undefined
 * if the last window is over, but it's too early for the next. `lastStart`: start of the last window, if there was one.
 */
export function getWindowStart(lastStart: number | undefined, now: number): number | undefined {
  if (!lastStart) return now
  const age = now - lastStart
  const wasClockSetBack = age < 0
  if (wasClockSetBack || age > MIN_INTERVAL_MS) return now
  return age < OFFER_WINDOW_MS ? lastStart : undefined
}
