import {reportError} from '@app/runtime/errors/reportError'
import {getUtcOffset} from '../common/time/localTime'
import {getArmedSchedule} from '../core/services/armedServices'
import type {Id, WeekPlan} from '../core/types'
import {decodeArmedSchedule} from './weekPlan'

export interface StoredWeek {
  /** Undefined if no schedule is stored or it can't be parsed, as the app must not guess when the home is armed. */
  planList?: WeekPlan
  isUnreadable?: boolean
  /**
   * Time zone of the phone when the schedule was fetched, in minutes east of UTC. Saving the schedule with another
   * offset would shift all of it.
   */
  utcOffset?: number
}

/** Fetches a weekly schedule and converts it to local time. */
export async function fetchWeekPlan(familyId: string, scheduleId: Id): Promise<StoredWeek> {
  const response = await getArmedSchedule({familyId, scheduleId})
  if (!response?.expression) return {}
  const utcOffset = getUtcOffset()
  try {
    return {planList: decodeArmedSchedule(response.expression, utcOffset), utcOffset}
  } catch (failure) {
    reportError(failure)
    return {isUnreadable: true}
  }
}
