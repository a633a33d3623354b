import type {ScheduleSegment} from '../core/types'
import {type ArmMode, getArmMode, type TimeRange} from './weekPlan'

/** Time range that is being edited, before it's added to the weekly schedule. */
export interface RangeDraft {
  mode: ArmMode
  range: TimeRange
  /** Days of the week, 1 being Sunday. */
  days: readonly number[]
}

/** Creates a draft from the tapped segment, or an empty one. */
export function createRangeDraft(segment?: ScheduleSegment): RangeDraft {
  if (!segment) return {mode: 'arm', range: [0, 0, 0, 0], days: []}
  const {day, beginTime, endTime} = segment
  // A segment that lasts until 24:00 ends at 00:00 of the next day.
  const range: TimeRange = [Math.floor(beginTime / 60), beginTime % 60, Math.floor(endTime / 60) % 24, endTime % 60]
  return {mode: getArmMode(segment), range, days: [day]}
}
