import {getLocalHours, prefixZero} from '@app/runtime/dates'
import {t} from '@app/runtime/i18n/t'
import dayjs, {type Dayjs} from 'dayjs'

const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']
const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec']

/** A day's name; 0 is Sunday. */
export const translateDevicesWeek = (day: number): string | undefined =>
  weekdays[day] && t(`smart_scene_settings_period_${weekdays[day]}`)

/** A day's name; 1 is Sunday. */
export const translateWeek = (day: number): string | undefined => translateDevicesWeek(day - 1)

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
  dayjs(new Date().toISOString().slice(0, -1)).isAfter(getDayjsFromCron(cron))

const repeatDays = (cron: string, name: (day: number) => string | undefined): string => {
  const [, days] = cron.split('*')
  if (days === undefined) return t('smart_scenes_custom_settings_schedule_once')
  const listed = days.split(',')
  if (listed.length === 7) return t('sweeper_clean_repeat_every_day')
  return listed.map(day => name(Number(day))).join(' ')
}

/** On which days a cron repeats; 1 is Sunday. */
export const getWeekFromCorn = (cron: string): string => repeatDays(cron, translateWeek)

/** On which days a device's cron repeats; 0 is Sunday. */
export const getDeviceWeekFromCorn = (cron: string): string => repeatDays(cron, translateDevicesWeek)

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
