const DAY_MS = 24 * 3600 * 1000
/** Minimum time from the start of one window to the start of the next. */
const MIN_INTERVAL_MS = 7 * DAY_MS

interface OfferWindow {
  /** Remaining time in milliseconds. */
  left: number
  startedAt: number
}

/**
 * Returns the 24-hour window in which the retention offer is shown, if any. `startedAt`: start of the last window,
 * undefined if there was none.
 */
export function getOfferWindow(startedAt: number | undefined, now: number): OfferWindow | undefined {
  const newWindow = {left: DAY_MS, startedAt: now}
  if (!startedAt) return newWindow

  const age = now - startedAt
  const wasClockSetBack = age < 0
  if (wasClockSetBack || age > MIN_INTERVAL_MS) return newWindow

  const isRunning = age > 0 && age < DAY_MS
  return isRunning ? {left: DAY_MS - age, startedAt} : undefined
}
