const DAY = 24 * 3600 * 1000

/** The offer on leaving: for 24 hours from its first showing, then not again until more than 7 days after it. */
export function offerWindow(startedAt: number | undefined, now: number): {left: number; startedAt: number} | undefined {
  // A clock that was set back makes the start lie ahead.
  const age = startedAt ? now - startedAt : -1
  if (startedAt && age > 0 && age < DAY) return {left: DAY - age, startedAt}
  return age < 0 || age > 7 * DAY ? {left: DAY, startedAt: now} : undefined
}

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0')

/** "23:59:59" */
export const clockText = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(twoDigits).join(':')
