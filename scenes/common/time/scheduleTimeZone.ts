import {isDefined} from '@app/runtime/utils/valueChecks'
import type {Schedule, Time} from '../../core/types'
import {getUtcOffset, shiftDays, shiftTime} from './localTime'
import {ScheduleType} from './scheduleType'
import {cronDayNames} from './weekdays'

/** Converts a schedule from local time to UTC. */
export function toUtcSchedule(schedule: Schedule): Schedule {
  if (schedule.timeType === ScheduleType.Weekly) return shiftWeeklySchedule(schedule, -getUtcOffset())
  const [year, month, date] = schedule.dateList
  const start = new Date(year, month - 1, date, ...schedule.timeList)
  return {
    ...schedule,
    dateList: [start.getUTCFullYear(), start.getUTCMonth() + 1, start.getUTCDate()],
    timeList: [start.getUTCHours(), start.getUTCMinutes()],
  }
}

/** Converts a schedule from UTC to local time. */
export function toLocalSchedule(schedule: Schedule): Schedule {
  if (schedule.timeType === ScheduleType.Weekly) return shiftWeeklySchedule(schedule, getUtcOffset())
  const [year, month, date] = schedule.dateList
  const start = new Date(Date.UTC(year, month - 1, date, ...schedule.timeList))
  return {
    ...schedule,
    dateList: [start.getFullYear(), start.getMonth() + 1, start.getDate()],
    timeList: [start.getHours(), start.getMinutes()],
  }
}

/**
 * Shifts the days and the time of a weekly schedule. `minutes` is today's UTC offset, not the one on `dateList`, which
 * weekly schedules don't use.
 */
const shiftWeeklySchedule = (schedule: Schedule, minutes: number): Schedule => ({
  ...schedule,
  weekList: shiftDayNames(schedule.weekList, schedule.timeList, minutes),
  timeList: shiftTime(schedule.timeList, minutes),
})

function shiftDayNames(names: readonly string[], time: Time, minutes: number): string[] {
  const isEveryDay = names.length === 7
  if (isEveryDay) return [...cronDayNames]
  const days = names.map(name => cronDayNames.indexOf(name))
  const shiftedDays = shiftDays(days, time, minutes)
  return shiftedDays.map(day => cronDayNames[day]).filter(isDefined)
}
