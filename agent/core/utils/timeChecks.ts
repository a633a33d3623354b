import {isYesterday} from '@app/runtime/dates'
import dayjs, {type ConfigType} from 'dayjs'

export const getFormatTime = (time: ConfigType): string => dayjs(time).format('YYYY-MM-DD HH:mm:ss')
export const getTodayDate = (): string => dayjs().format('MM-DD')

/** Milliseconds of a clock face that is meant in UTC. */
export const getUTCTimestamp = (clockFace: string): number =>
  Date.parse(`${dayjs(clockFace).format('YYYY-MM-DDTHH:mm:ss')}Z`)

export const isThisYear = (time: ConfigType): boolean => Boolean(time) && dayjs(time).isSame(dayjs(), 'year')
export const checkIsNotCurrentYear = (time: ConfigType): boolean => !dayjs(time).isSame(dayjs(), 'year')
export const checkIsCurrentYearAndNotTY = (time: ConfigType): boolean => isThisYear(time) && !isYesterday(time)
/** Before last year. */
export const isOldYear = (time: ConfigType): boolean => Boolean(time) && dayjs().year() - dayjs(time).year() > 1
