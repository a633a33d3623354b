const DAY = 86_400
/** All durations are in seconds, and a month has 31 days. */
export const MONTH = 31 * DAY
export const YEAR = 12 * MONTH

export const toDays = (seconds: number | string): number => Number(seconds) / DAY
export const toMonths = (seconds: number | string): number => Number(seconds) / MONTH

/** Whether a duration is a whole number of years, which includes 0. */
export const isYearlyPlan = (seconds: number | string): boolean => Number(seconds) % YEAR === 0
