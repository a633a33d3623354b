import dayjs, {type Dayjs} from 'dayjs'
import {t} from '../i18n/t'
import {serverNow} from '../request/requestTime'
import {getLocalHours, prefixZero} from './dates'

/** The text keys of a plug-in for what a cron says. */
export interface CronKeys {
  /** Of a weekday, such as "sunday". */
  day(name: string): string
  once: string
  everyDay: string
}

const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']
const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec']

/** A month's name, 1 to 12. */
export const translateMonth = (month: number): string | undefined =>
  months[month - 1] && t(`device_manage_${months[month - 1]}`)

/** The clock face that a dated cron, such as "0 30 8 15 3 ? 2024", names. */
export function getDayjsFromCron(cron: string): Dayjs {
  const [second, minute, hour, day, month, , year] = cron.split(' ')
  return dayjs(year + [month, day, hour, minute, second].map(field => prefixZero(field ?? '')).join(''))
}

/** Dated crons are in UTC. */
export const checkCronIsOutdated = (cron: string): boolean =>
  dayjs(new Date(serverNow()).toISOString().slice(0, -1)).isAfter(getDayjsFromCron(cron))

const clockText = (time: (number | string)[]) => time.map(part => prefixZero(part)).join(':')

export function getHourMinuteFromCorn(cron: string): string {
  const [, minute = '', hour = ''] = cron.split(' ')
  return clockText([hour, minute])
}

/** The time of a cron in UTC, on the phone's clock. */
export function getLocalHMFromCron(cron: string): string {
  const [, minute, hour] = cron.split(' ')
  return clockText(getLocalHours(Number(hour), Number(minute)))
}

/** Names days, and the days on which a cron repeats. */
export function createDayTexts({day, once, everyDay}: CronKeys) {
  /** 0 is Sunday. */
  const translateDevicesWeek = (number: number): string | undefined =>
    weekdays[number] && t(day(weekdays[number] as string))
  /** 1 is Sunday. */
  const translateWeek = (number: number): string | undefined => translateDevicesWeek(number - 1)

  const repeatDays = (name: (day: number) => string | undefined) => (cron: string) => {
    const [, days] = cron.split('*')
    if (days === undefined) return t(once)
    const listed = days.split(',')
    return listed.length === 7 ? t(everyDay) : listed.map(number => name(Number(number))).join(' ')
  }
  return {
    translateDevicesWeek,
    translateWeek,
    /** Of a schedule, in whose cron 1 is Sunday. */
    getWeekFromCron: repeatDays(translateWeek),
    /** Of a device, in whose cron 0 is Sunday. */
    getDeviceWeekFromCron: repeatDays(translateDevicesWeek),
  }
}
