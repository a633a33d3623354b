import {getYearAndMonthAndDay, prefixZero} from '@app/runtime/utils/dates'

/** Formats a duration in seconds as "mm:ss", leaving out full hours, or as "h:mm:ss" if `withHours` is true. */
export function getTime(length: number | string, withHours = false): string {
  const seconds = Math.trunc(Number(length))
  if (!(seconds > 0)) return '00:00'
  const time = `${prefixZero(Math.floor(seconds / 60) % 60)}:${prefixZero(seconds % 60)}`
  return withHours ? `${Math.floor(seconds / 3600)}:${time}` : time
}

/** Formats a date as "YYYY-MM-DD". */
export const formatDateToString = (date: Date = new Date()): string => getYearAndMonthAndDay(date)
