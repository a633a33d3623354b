import dayjs, {type ConfigType, type Dayjs} from 'dayjs'
import {serverNow} from '../request/requestTime'

/** Pads a value with zeros to `length` characters. Longer values keep only their last characters. */
export const prefixZero = (value: number | string, length = 2): string =>
  String(value).padStart(length, '0').slice(-length)

export const getHours = (time: ConfigType): number => dayjs(time).hour()
export const getHoursAndMinutesAndSeconds = (time: ConfigType): string => dayjs(time).format('HH:mm:ss')
export const getYearAndMonthAndDay = (time: ConfigType): string => dayjs(time).format('YYYY-MM-DD')
export const getFormatTime = (time: ConfigType): string => dayjs(time).format('YYYY-MM-DD HH:mm:ss')
export const getTodayDate = (): string => dayjs(serverNow()).format('MM-DD')

/** Whether a server time is today. Compares it with the server's clock, as the phone's may be on another day. */
export const isToday = (time: ConfigType): boolean => Boolean(time) && dayjs(time).isSame(serverNow(), 'day')
export const isYesterday = (time: ConfigType): boolean =>
  Boolean(time) && dayjs(time).isSame(dayjs(serverNow()).subtract(1, 'day'), 'day')
export const isThisYear = (time: ConfigType): boolean => Boolean(time) && dayjs(time).isSame(serverNow(), 'year')
export const checkIsNotCurrentYear = (time: ConfigType): boolean => !isThisYear(time)
/** Whether a time is in this year, but not yesterday. */
export const checkIsCurrentYearAndNotTY = (time: ConfigType): boolean => isThisYear(time) && !isYesterday(time)
/** Whether a time is before last year. */
export const isOldYear = (time: ConfigType): boolean =>
  Boolean(time) && dayjs(serverNow()).year() - dayjs(time).year() > 1

/** Whether a month, 1 to 12, is the current one by the phone's clock. */
export const checkIsCurrentMonth = (month: number | string): boolean => dayjs().month() + 1 === Number(month)

/** Reinterprets the local date and time of `time` as UTC. */
export const getUTCDate = (time: ConfigType): Dayjs => dayjs(`${dayjs(time).format('YYYY-MM-DDTHH:mm:ss')}Z`)

export const getUTCTimestamp = (time: ConfigType): number => getUTCDate(time).valueOf()

/**
 * Converts a time of day from UTC to the phone's time zone. Includes the minutes, as some offsets aren't whole hours.
 */
export const getLocalHours = (hour: number, minute = 0): [hour: number, minute: number] => {
  const time = new Date()
  time.setUTCHours(hour, minute)
  return [time.getHours(), time.getMinutes()]
}

/** Converts a time of day from the phone's time zone to UTC. */
export const getUTCHours = (hour: number, minute = 0): [hour: number, minute: number] => {
  const time = new Date()
  time.setHours(hour, minute)
  return [time.getUTCHours(), time.getUTCMinutes()]
}
