import {t} from '@app/runtime/i18n/t'
import {formatClock} from '../common/time/effectivePeriod'
import {weekdays} from '../common/time/weekdays'
import type {ScheduleSegment, Time} from '../core/types'
import {getArmMode} from './weekPlan'

const toTime = (minutes: number): Time => [Math.floor(minutes / 60), minutes % 60]

/** Formats a segment like "Mon 08:00-18:00 Armed". */
export function formatSegment(segment: ScheduleSegment, names: {arm: string; disarm: string}): string {
  const day = t(weekdays[segment.day - 1]?.shortKey ?? '')
  const begin = formatClock(toTime(segment.beginTime))
  const end = formatClock(toTime(segment.endTime))
  const modeName = names[getArmMode(segment)]
  return `${day} ${begin}-${end} ${modeName}`
}
