const DAY_MS = 24 * 3600 * 1000

/** Returns the 24-hour window of the retention offer, if any. A new one can start 7 days after the last one did. */
export function getOfferWindow(
  startedAt: number | undefined,
  now: number,
): {left: number; startedAt: number} | undefined {
  // A negative age means that the offer was never shown or that the clock was set back.
  const age = startedAt ? now - startedAt : -1
  if (startedAt && age > 0 && age < DAY_MS) return {left: DAY_MS - age, startedAt}
  return age < 0 || age > 7 * DAY_MS ? {left: DAY_MS, startedAt: now} : undefined
}

const padTwoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0')

/** Formats seconds as "23:59:59". */
export const formatClock = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(padTwoDigits).join(':')
