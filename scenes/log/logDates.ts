import {parseDate} from '../core/parseDate'

const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec']

/** Parses a day of the log ("2026-06-09") into its number and the translation key of its month. */
export function parseLogDay(executeTimeDay: string): {number: string; month?: string} {
  const day = parseDate(executeTimeDay)
  return day.isValid()
    ? {number: String(day.date()), month: `device_manage_${months[day.month()]}`}
    : {number: executeTimeDay}
}

/** Formats the start time of a run in the phone's time zone. */
export function formatExecutedAt(executeTime: number | string): string {
  const time = parseDate(executeTime)
  return time.isValid() ? time.format('HH:mm:ss') : ''
}
