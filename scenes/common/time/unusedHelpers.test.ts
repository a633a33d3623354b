import {setTimeZone} from '@app/workbench/test/setTimeZone'
import {expect, test} from 'vitest'
import {dispatch} from '../../core/appModel'
import type {Time} from '../../core/types'
import {localTimeToUtcTime, localWeekToUtcWeek, utcTimeToLocalTime, utcTimeWeekToLocalTimeWeek} from './unusedHelpers'

const [SUN, MON, WED, FRI, SAT] = [0, 1, 3, 5, 6]

interface Moment {
  days: number[]
  time: Time
}

test.each<[string, {local: Moment; utc: Moment}]>([
  ['UTC', {local: {days: [MON, WED], time: [1, 0]}, utc: {days: [MON, WED], time: [1, 0]}}],
  ['Asia/Shanghai', {local: {days: [MON], time: [7, 0]}, utc: {days: [SUN], time: [23, 0]}}],
  ['Asia/Kolkata', {local: {days: [SUN, MON], time: [5, 15]}, utc: {days: [SUN, SAT], time: [23, 45]}}],
  ['Asia/Kolkata', {local: {days: [SUN, MON], time: [5, 30]}, utc: {days: [SUN, MON], time: [0, 0]}}],
  ['America/New_York', {local: {days: [FRI, SAT], time: [20, 0]}, utc: {days: [SUN, SAT], time: [1, 0]}}],
  ['America/St_Johns', {local: {days: [SAT], time: [20, 30]}, utc: {days: [SUN], time: [0, 0]}}],
  ['Pacific/Kiritimati', {local: {days: [SUN], time: [13, 59]}, utc: {days: [SAT], time: [23, 59]}}],
])('converts times and days between %s and UTC: %j', (zone, {local, utc}) => {
  setTimeZone(zone)
  expect(localTimeToUtcTime(local.time)).toEqual(utc.time)
  expect(localWeekToUtcWeek(local.days, local.time)).toEqual(utc.days)
  expect(utcTimeToLocalTime(utc.time)).toEqual(local.time)
  expect(utcTimeWeekToLocalTimeWeek(utc.days, utc.time)).toEqual(local.days)
})

test("uses the phone's time zone if the host's offset is outdated", () => {
  setTimeZone('Asia/Kolkata')
  dispatch.app.update({timezoneOffset: 3600})
  expect(utcTimeToLocalTime([0, 0])).toEqual([5, 30])
})
