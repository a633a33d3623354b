import {t} from '@app/runtime/i18n/t'
import {formatClock} from '../common/time/effectivePeriod'
import {weekdays} from '../common/time/weekdays'
import type {ScheduleSegment, Time} from '../core/types'

const toTime = (minutes: number): Time => [Math.floor(minutes / 60), minutes % 60]

/** Formats a segment like "Mon 08:00-18:00 Armed". */
export function formatSegment(segment: ScheduleSegment, names: {arm: string; disarm: string}): string {
  const {day, arm, beginTime, endTime} = segment
  const name = weekdays[day - 1]?.shortKey ?? ''
  return `${t(name)} ${formatClock(toTime(beginTime))}-${formatClock(toTime(endTime))} ${arm ? names.arm : names.disarm}`
}
