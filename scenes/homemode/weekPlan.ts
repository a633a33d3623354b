import type {ArmedScheduleExpression, ScheduleSegment, WeekPlan} from '../core/types'
import {mergeRange} from './mergeRange'

export type Mode = 'arm' | 'disarm'
export type TimeRange = readonly [startHour: number, startMinute: number, endHour: number, endMinute: number]

const DAY = 24 * 60
const WEEK = 7 * DAY
const MOST_SEGMENTS = 7

/** The week as one flag a minute: painting and folding need no cases then. */
const toMinutes = (plan: WeekPlan) =>
  plan.flatMap(segments =>
    segments.flatMap(({arm, beginTime, endTime}) => Array<boolean>(endTime - beginTime).fill(arm)),
  )

const toPlan = (minutes: readonly boolean[]): WeekPlan =>
  Array.from({length: 7}, (_, index) => segmentsOf(minutes.slice(index * DAY, (index + 1) * DAY), index + 1))

function segmentsOf(minutes: readonly boolean[], day: number) {
  const segments: ScheduleSegment[] = []
  minutes.forEach((arm, at) => {
    const last = segments.at(-1)
    if (last?.arm === arm) last.endTime = at + 1
    else segments.push({day, arm, beginTime: at, endTime: at + 1})
  })
  return segments
}

/** What runs over the end of the week goes on at its start. */
function paint(minutes: boolean[], begin: number, end: number, arm: boolean) {
  for (let at = begin; at < Math.min(end, begin + WEEK); at++) minutes[((at % WEEK) + WEEK) % WEEK] = arm
}

/** The same all week. */
export const evenPlan = (mode: Mode): WeekPlan => toPlan(Array<boolean>(WEEK).fill(mode === 'arm'))

export const defaultPlan = (): WeekPlan => evenPlan('arm')

/** The week in local time: `utcOffset` is in minutes, east of UTC. Throws when the text can't be read. */
export function decodeArmedSchedule(expression: string, utcOffset: number): WeekPlan {
  const minutes = Array<boolean>(WEEK).fill(false)
  const pairs: unknown = JSON.parse(expression)
  if (!Array.isArray(pairs) || !pairs.every(Array.isArray)) throw new Error(`No pairs of times: ${expression}`)
  for (const pair of pairs) {
    if (pair.length < 2) continue
    const [begin = 0, end = 0] = pair.map(seconds => Math.floor(Number(seconds) / 60) + utcOffset)
    if (!Number.isFinite(begin + end)) throw new Error(`No pair of times: ${pair}`)
    paint(minutes, begin, end, true)
  }
  return toPlan(minutes)
}

/** What the server keeps: armed time that runs from Saturday into Sunday stays two intervals. */
export function encodeArmedSchedule(plan: WeekPlan, utcOffset: number): ArmedScheduleExpression {
  const ofWeek = plan.flat().map(({day, arm, beginTime, endTime}) => {
    const midnight = (day - 1) * DAY - utcOffset
    return {arm, beginTime: midnight + beginTime, endTime: midnight + endTime}
  })
  return mergeRange(ofWeek)
    .filter(({arm}) => arm)
    .map(({beginTime, endTime}) => [String(60 * beginTime), String(60 * endTime)])
}

/** Whether a range ends on the day after: one that ends when it begins takes 24 hours. */
export const endsNextDay = ([startHour, startMinute, endHour, endMinute]: TimeRange): boolean =>
  endHour * 60 + endMinute <= startHour * 60 + startMinute

/** The plan with a range painted over the chosen days, 1 being Sunday. */
export function applyScheduleRange(plan: WeekPlan, mode: Mode, range: TimeRange, days: readonly number[]): WeekPlan {
  const minutes = toMinutes(plan)
  const [startHour, startMinute, endHour, endMinute] = range
  const end = endHour * 60 + endMinute + (endsNextDay(range) ? DAY : 0)
  for (const day of days) {
    const midnight = (day - 1) * DAY
    paint(minutes, midnight + startHour * 60 + startMinute, midnight + end, mode === 'arm')
  }
  return toPlan(minutes)
}

/** A plan that was full may have more on some day once the clocks have changed: it only must not grow there. */
export const isWithinLimit = (plan: WeekPlan, before: WeekPlan): boolean =>
  plan.every(({length}, day) => length <= Math.max(MOST_SEGMENTS, before[day]?.length ?? 0))
