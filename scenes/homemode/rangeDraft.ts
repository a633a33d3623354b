import type {ScheduleSegment} from '../core/types'
import type {Mode, TimeRange} from './weekPlan'

/** A range on its way into the week plan. */
export interface RangeDraft {
  mode: Mode
  range: TimeRange
  /** 1 is Sunday. */
  days: readonly number[]
  edited: boolean
}

/** Begins with the segment that was tapped, or with nothing. */
export function openRange(segment?: ScheduleSegment): RangeDraft {
  if (!segment) return {mode: 'arm', range: [0, 0, 0, 0], days: [], edited: false}
  const {day, arm, beginTime, endTime} = segment
  // The day's end is the next one's 00:00.
  const range: TimeRange = [Math.floor(beginTime / 60), beginTime % 60, Math.floor(endTime / 60) % 24, endTime % 60]
  return {mode: arm ? 'arm' : 'disarm', range, days: [day], edited: false}
}
