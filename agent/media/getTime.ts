import {prefixZero} from '@app/runtime/utils/dates'

/** Formats a duration in seconds as "mm:ss", leaving out full hours, or as "h:mm:ss" if `withHours` is true. */
export function getTime(length: number | string, withHours = false): string {
  const totalSeconds = Math.trunc(Number(length))
  if (Number.isNaN(totalSeconds) || totalSeconds <= 0) return '00:00'
  const hours = Math.floor(totalSeconds / 3600)
  const minutes = Math.floor(totalSeconds / 60) % 60
  const seconds = totalSeconds % 60
  const time = `${prefixZero(minutes)}:${prefixZero(seconds)}`
  return withHours ? `${hours}:${time}` : time
}
