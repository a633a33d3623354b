import type {ArmedScheduleExpression, ScheduleSegment, WeekPlan} from '../core/types'
import {mergeRange} from './mergeRange'

export type ArmMode = 'arm' | 'disarm'
export const getArmMode = ({arm}: ScheduleSegment): ArmMode => (arm ? 'arm' : 'disarm')
export type TimeRange = readonly [startHour: number, startMinute: number, endHour: number, endMinute: number]

const DAY_MINUTES = 24 * 60
const WEEK_MINUTES = 7 * DAY_MINUTES
/** Segments per day: three ranges and the times before, between and after them. */
const MAX_SEGMENTS = 7

/** Converts the week to one flag per minute, so that ranges can be added and merged without special cases. */
const toMinuteFlags = (plan: WeekPlan) =>
  plan.flatMap(segments =>
    segments.flatMap(({arm, beginTime, endTime}) => Array<boolean>(endTime - beginTime).fill(arm)),
  )

const toPlan = (minutes: readonly boolean[]): WeekPlan =>
  Array.from({length: 7}, (_, index) =>
    toSegments(minutes.slice(index * DAY_MINUTES, (index + 1) * DAY_MINUTES), index + 1),
  )

function toSegments(minutes: readonly boolean[], day: number) {
  const segments: ScheduleSegment[] = []
  minutes.forEach((arm, minute) => {
    const last = segments.at(-1)
    if (last?.arm === arm) last.endTime = minute + 1
    else segments.push({day, arm, beginTime: minute, endTime: minute + 1})
  })
  return segments
}

/** Sets the flags of a range. A range that runs past Saturday continues on Sunday. */
function fillRange(minutes: boolean[], begin: number, end: number, arm: boolean) {
  // After a week, all flags are set. A longer range from the server could take forever.
  const lastEnd = Math.min(end, begin + WEEK_MINUTES)
  for (let minute = begin; minute < lastEnd; minute++) minutes[wrapToWeek(minute)] = arm
}

/** Returns the same time within the week, also for times before Sunday 00:00, which are negative. */
const wrapToWeek = (minute: number) => ((minute % WEEK_MINUTES) + WEEK_MINUTES) % WEEK_MINUTES

/** Creates a schedule with the same mode all week. */
export const createUniformPlan = (mode: ArmMode): WeekPlan => toPlan(Array<boolean>(WEEK_MINUTES).fill(mode === 'arm'))

export const createDefaultPlan = (): WeekPlan => createUniformPlan('arm')

/**
 * Parses a stored schedule into a week in local time. `utcOffset` is in minutes east of UTC. Throws if the string can't
 * be parsed.
 */
export function decodeArmedSchedule(expression: string, utcOffset: number): WeekPlan {
  const pairs: unknown = JSON.parse(expression)
  if (!Array.isArray(pairs) || !pairs.every(Array.isArray)) throw new Error(`Invalid schedule: ${expression}`)
  const minutes = Array<boolean>(WEEK_MINUTES).fill(false)
  for (const pair of pairs) {
    if (pair.length < 2) continue
    const begin = secondsToMinutes(pair[0]) + utcOffset
    const end = secondsToMinutes(pair[1]) + utcOffset
    if (!Number.isFinite(begin + end)) throw new Error(`Invalid time range in schedule: ${pair}`)
    fillRange(minutes, begin, end, true)
  }
  return toPlan(minutes)
}

const secondsToMinutes = (seconds: unknown) => Math.floor(Number(seconds) / 60)

/**
 * Encodes the week for the server. Times before Sunday 00:00 UTC are negative, and armed time that runs from Saturday
 * into Sunday stays two intervals.
 */
export function encodeArmedSchedule(plan: WeekPlan, utcOffset: number): ArmedScheduleExpression {
  const weekRanges = plan.flat().map(({day, arm, beginTime, endTime}) => {
    const startOfDay = (day - 1) * DAY_MINUTES - utcOffset
    return {arm, beginTime: startOfDay + beginTime, endTime: startOfDay + endTime}
  })
  const armedRanges = mergeRange(weekRanges).filter(({arm}) => arm)
  return armedRanges.map(({beginTime, endTime}) => [String(60 * beginTime), String(60 * endTime)])
}

/** Whether a range ends on the next day. If it ends at its start time, it lasts 24 hours. */
export function rangeEndsNextDay(range: TimeRange): boolean {
  const {begin, end} = toMinutesOfDay(range)
  return end <= begin
}

const toMinutesOfDay = ([startHour, startMinute, endHour, endMinute]: TimeRange) => ({
  begin: startHour * 60 + startMinute,
  end: endHour * 60 + endMinute,
})

/** Returns the schedule with a range added on the given days, 1 being Sunday. */
export function applyScheduleRange(plan: WeekPlan, mode: ArmMode, range: TimeRange, days: readonly number[]): WeekPlan {
  const minutes = toMinuteFlags(plan)
  const {begin, end} = toMinutesOfDay(range)
  const endFromFirstDay = rangeEndsNextDay(range) ? DAY_MINUTES + end : end
  for (const day of days) {
    const startOfDay = (day - 1) * DAY_MINUTES
    fillRange(minutes, startOfDay + begin, startOfDay + endFromFirstDay, mode === 'arm')
  }
  return toPlan(minutes)
}

/**
 * Whether no day of the new plan exceeds the segment limit. A day that a clock change has pushed over it may keep its
 * segments, but not get more.
 */
export const isWithinSegmentLimit = ({newPlan, oldPlan}: {newPlan: WeekPlan; oldPlan: WeekPlan}): boolean =>
  newPlan.every((segments, day) => segments.length <= Math.max(MAX_SEGMENTS, oldPlan[day]?.length ?? 0))
