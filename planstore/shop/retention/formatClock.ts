/** Formats seconds as "23:59:59". */
export const formatClock = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(padTwoDigits).join(':')

const padTwoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0')
