import dayjs, {type Dayjs} from 'dayjs'
import {t} from '../i18n/t'
import {serverNow} from '../request/requestTime'
import {getLocalHours, prefixZero} from './dates'

// Formatters for cron expressions that no plug-in runs yet.

/** Translation keys that a plug-in uses to describe a cron expression. */
export interface CronKeys {
  /** Returns the key for a weekday such as "sunday". */
  day(name: string): string
  once: string
  everyDay: string
}

const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']
const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec']

/** Returns the translated name of a month from 1 to 12. */
export function translateMonth(month: number): string | undefined {
  const name = months[month - 1]
  return name ? t(`device_manage_${name}`) : undefined
}

/** Parses a dated cron expression such as "0 30 8 15 3 ? 2024", without converting the time zone. */
export function getDayjsFromCron(cron: string): Dayjs {
  const [second, minute, hour, day, month, , year] = cron.split(' ')
  const dateAndTime = [month, day, hour, minute, second].map(field => prefixZero(field ?? ''))
  // Such as "20240315083000".
  return dayjs(`${year}${dateAndTime.join('')}`)
}

/** Whether a dated cron expression in UTC is in the past. */
export function checkCronIsOutdated(cron: string): boolean {
  // Without the "Z", both UTC times are parsed as local ones, so that they can be compared.
  const utcTime = new Date(serverNow()).toISOString().replace('Z', '')
  return dayjs(utcTime).isAfter(getDayjsFromCron(cron))
}

const formatClock = (time: (number | string)[]) => time.map(part => prefixZero(part)).join(':')

export function getHourMinuteFromCorn(cron: string): string {
  const [, minute = '', hour = ''] = cron.split(' ')
  return formatClock([hour, minute])
}

/** Returns the time of a UTC cron expression in the phone's time zone. */
export function getLocalHMFromCron(cron: string): string {
  const [, minute, hour] = cron.split(' ')
  return formatClock(getLocalHours(Number(hour), Number(minute)))
}

/** Creates functions that translate weekdays and the repeat days of a cron expression. */
export function createDayFormatters({day, once, everyDay}: CronKeys) {
  /** Translates a weekday, where 0 is Sunday. */
  const translateDevicesWeek = (number: number): string | undefined => {
    const name = weekdays[number]
    return name ? t(day(name)) : undefined
  }
  /** Translates a weekday, where 1 is Sunday. */
  const translateWeek = (number: number): string | undefined => translateDevicesWeek(number - 1)

  /** Translates the days after the asterisk of a cron expression such as "0 30 8 ? * 2,4". */
  function formatRepeatDays(cron: string, translateDay: (day: number) => string | undefined): string {
    const [, days] = cron.split('*')
    if (days === undefined) return t(once)
    const repeatDays = days.split(',')
    if (repeatDays.length === 7) return t(everyDay)
    return repeatDays.map(repeatDay => translateDay(Number(repeatDay))).join(' ')
  }
  return {
    translateDevicesWeek,
    translateWeek,
    /** Returns the repeat days of a schedule's cron expression, where 1 is Sunday. */
    getWeekFromCron: (cron: string) => formatRepeatDays(cron, translateWeek),
    /** Returns the repeat days of a device's cron expression, where 0 is Sunday. */
    getDeviceWeekFromCron: (cron: string) => formatRepeatDays(cron, translateDevicesWeek),
  }
}
