import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {setTimeZone} from '@app/workbench/test/setTimeZone'
import {beforeAll, expect, test} from 'vitest'
import type {CalendarDay, Schedule, Time} from '../../core/types'
import {ScheduleType} from './scheduleType'
import {formatSchedule, parseSchedule, parseTimingCron, toStoredCron} from './timingCron'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

const everyDay = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT']
/** Date that `setTimeZone` sets. */
const today: CalendarDay = [2026, 12, 22]

const weekly = (weekList: string[], timeList: Time): Schedule => ({
  timeType: ScheduleType.Weekly,
  dateList: today,
  weekList,
  timeList,
})
const once = (dateList: CalendarDay, timeList: Time): Schedule => ({
  timeType: ScheduleType.Once,
  dateList,
  weekList: everyDay,
  timeList,
})

test.each<[string, {cron: string; schedule: Schedule}]>([
  ['for a date', {cron: '0 30 7 25 12 ? 2026', schedule: once([2026, 12, 25], [7, 30])}],
  [
    'for some weekdays, without unknown ones',
    {cron: '0 5 18 ? * MON,XYZ,FRI', schedule: weekly(['MON', 'FRI'], [18, 5])},
  ],
  ['for every day', {cron: '0 30 7 * * ?', schedule: weekly(everyDay, [7, 30])}],
  [
    'without a year as one for last year, so that the user picks a new day',
    {cron: '0 30 7 25 12 ?', schedule: once([2025, 12, 25], [7, 30])},
  ],
  ["that isn't valid as one for today", {cron: 'whenever', schedule: once(today, [0, 0])}],
])('parses a cron expression %s', (_case, {cron, schedule}) => {
  setTimeZone('UTC')
  expect(parseTimingCron(cron)).toEqual(schedule)
})

test.each<[string, {days: string[]; time: Time; cron: string}]>([
  ['Asia/Shanghai', {days: ['MON'], time: [7, 30], cron: '0 30 23 ? * SUN'}],
  ['Asia/Kolkata', {days: ['SUN', 'SAT'], time: [5, 0], cron: '0 30 23 ? * SAT,FRI'}],
  ['America/New_York', {days: ['SAT'], time: [19, 0], cron: '0 0 0 ? * SUN'}],
])('stores a weekly schedule from %s in UTC, and restores it', (zone, {days, time, cron}) => {
  setTimeZone(zone)
  expect(toStoredCron(weekly(days, time))).toBe(cron)
  expect(parseSchedule(cron)).toEqual(weekly(days, time))
})

test.each<[string, {date: CalendarDay; time: Time; cron: string}]>([
  ['Asia/Shanghai', {date: [2027, 3, 1], time: [5, 0], cron: '0 0 21 28 2 ? 2027'}],
  ['Asia/Kathmandu', {date: [2027, 1, 1], time: [0, 0], cron: '0 15 18 31 12 ? 2026'}],
  // Daylight saving time applies on this date, though not today.
  ['America/New_York', {date: [2027, 7, 31], time: [20, 0], cron: '0 0 0 1 8 ? 2027'}],
])('stores a date and time from %s in UTC, and restores them', (zone, {date, time, cron}) => {
  setTimeZone(zone)
  expect(toStoredCron(once(date, time))).toBe(cron)
  expect(parseSchedule(cron)).toEqual(once(date, time))
})

test('ignores a date that was selected before the schedule became a weekly one', () => {
  setTimeZone('America/New_York')
  const dateInSummer: CalendarDay = [2027, 7, 31]
  // With daylight saving time, it would be 11:30 in UTC.
  expect(toStoredCron({...weekly(['MON'], [7, 30]), dateList: dateInSummer})).toBe('0 30 12 ? * MON')
})

test('formats a schedule with the time zone in the international edition', () => {
  setTimeZone('Asia/Shanghai')
  expect(formatSchedule('0 0 22 ? * SUN')).toEqual({title: 'Asia/Shanghai 06:00', subtitle: 'Mon'})
})

test('formats a schedule without the time zone in the mainland edition, which stores local times', () => {
  setTimeZone('Asia/Shanghai')
  setEdition({region: 'mainland'})
  expect(formatSchedule('0 5 7 9 3 ? 2031')).toEqual({title: '07:05', subtitle: '2031-03-09'})
})
