import dayjs, {type ConfigType, type Dayjs} from 'dayjs'
import {serverNow} from '../request/requestTime'

/** Padded with zeros to `length` characters; of a longer one the last ones stay. */
export const prefixZero = (value: number | string, length = 2): string =>
  String(value).padStart(length, '0').slice(-length)

export const getHours = (time: ConfigType): number => dayjs(time).hour()
export const getHoursAndMinutesAndSeconds = (time: ConfigType): string => dayjs(time).format('HH:mm:ss')
export const getYearAndMonthAndDay = (time: ConfigType): string => dayjs(time).format('YYYY-MM-DD')
export const getFormatTime = (time: ConfigType): string => dayjs(time).format('YYYY-MM-DD HH:mm:ss')
export const getTodayDate = (): string => dayjs(serverNow()).format('MM-DD')

/** Of times that the server tells: a phone's clock may be on another day. */
export const isToday = (time: ConfigType): boolean => Boolean(time) && dayjs(time).isSame(serverNow(), 'day')
export const isYesterday = (time: ConfigType): boolean =>
  Boolean(time) && dayjs(time).isSame(dayjs(serverNow()).subtract(1, 'day'), 'day')
export const isThisYear = (time: ConfigType): boolean => Boolean(time) && dayjs(time).isSame(serverNow(), 'year')
export const checkIsNotCurrentYear = (time: ConfigType): boolean => !isThisYear(time)
/** This year, but not yesterday. */
export const checkIsCurrentYearAndNotTY = (time: ConfigType): boolean => isThisYear(time) && !isYesterday(time)
/** Before last year. */
export const isOldYear = (time: ConfigType): boolean =>
  Boolean(time) && dayjs(serverNow()).year() - dayjs(time).year() > 1

/** Whether a month, 1 to 12, is the current one. */
export const checkIsCurrentMonth = (month: number | string): boolean => dayjs().month() + 1 === Number(month)

/** The clock face of `time` taken for one in UTC, as a moment. */
export const getUTCDate = (time: ConfigType): Dayjs => dayjs(`${dayjs(time).format('YYYY-MM-DDTHH:mm:ss')}Z`)

export const getUTCTimestamp = (time: ConfigType): number => getUTCDate(time).valueOf()

/** A time of day in UTC, on the phone's clock. The minutes go along: not every zone is whole hours away. */
export const getLocalHours = (hour: number, minute = 0): [hour: number, minute: number] => {
  const moment = new Date(new Date().setUTCHours(hour, minute))
  return [moment.getHours(), moment.getMinutes()]
}

/** A time of day on the phone's clock, in UTC. */
export const getUTCHours = (hour: number, minute = 0): [hour: number, minute: number] => {
  const moment = new Date(new Date().setHours(hour, minute))
  return [moment.getUTCHours(), moment.getUTCMinutes()]
}
