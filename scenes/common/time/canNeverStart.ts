import type {ConditionItem, SceneInfo} from '../../core/types'
import {isPastSchedule, parseSchedule} from './timingCron'

/**
 * Matches a cron expression for a single date. Other expressions never count as past, because the server may run
 * schedules that this app can't parse.
 */
const ONE_TIME_CRON = /^\d+ \d+ \d+ \d+ \d+ \? \d{4}$/

const hasPassed = (item: ConditionItem): boolean =>
  item.entityType === 'TIMING' &&
  ONE_TIME_CRON.test(item.properties.cron) &&
  isPastSchedule(parseSchedule(item.properties.cron))

/**
 * Whether an automation can never start because its scheduled time has passed. False if all past schedules are in
 * `saved`, so that they don't block other changes.
 */
export function canNeverStart(
  {conditionList, matchType}: Pick<SceneInfo, 'conditionList' | 'matchType'>,
  saved: readonly ConditionItem[] = [],
): boolean {
  const pastSchedules = conditionList.filter(hasPassed)
  const hasNewPastSchedule = pastSchedules.some(item => !saved.includes(item))
  if (!hasNewPastSchedule) return false
  const areAllPast = pastSchedules.length === conditionList.length
  return matchType === 'ALL' || areAllPast
}
