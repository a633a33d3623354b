const DAY = 24 * 3600 * 1000

/**
 * Returns the time window of the retention offer. It lasts 24 hours from the first display, and a new one starts only
 * if that was more than 7 days ago.
 */
export function offerWindow(startedAt: number | undefined, now: number): {left: number; startedAt: number} | undefined {
  // A negative age means that the offer was never shown or that the clock was set back.
  const age = startedAt ? now - startedAt : -1
  if (startedAt && age > 0 && age < DAY) return {left: DAY - age, startedAt}
  return age < 0 || age > 7 * DAY ? {left: DAY, startedAt: now} : undefined
}

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0')

/** Formats seconds as "23:59:59". */
export const clockText = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(twoDigits).join(':')
