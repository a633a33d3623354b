import dayjs, {type Dayjs} from 'dayjs'

/** Smaller numbers are dates, such as "20260609". */
const MIN_TIMESTAMP = 1e9
/** Timestamps below this value are in seconds, others in milliseconds. */
const MIN_TIMESTAMP_MS = 1e11

/**
 * Parses a date or time from the server: a string ("2026-06-09", "20260609") or a timestamp in milliseconds or seconds.
 * Returns an invalid date for any other value.
 */
export function parseDate(time: unknown): Dayjs {
  const number = Number(time)
  if (number > MIN_TIMESTAMP) return dayjs(number < MIN_TIMESTAMP_MS ? number * 1000 : number)
  // Let dayjs parse the string. `new Date` would take a date without a time for midnight UTC, which can be another day
  // in local time.
  return dayjs(typeof time === 'string' ? time : null)
}
