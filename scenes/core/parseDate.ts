import dayjs, {type Dayjs} from 'dayjs'

/**
 * Parses a date or time from the server: a string ("2026-06-09", "20260609") or a timestamp in milliseconds or seconds.
 */
export function parseDate(time: unknown): Dayjs {
  const number = Number(time)
  if (number > 1e9) return dayjs(number < 1e11 ? number * 1000 : number)
  // Let dayjs parse the string. `new Date` would take a date without a time for midnight UTC, which can be another day
  // in local time.
  return dayjs(typeof time === 'string' ? time : null)
}
