import {t} from '@app/runtime/i18n/t'
import {clockText} from '../common/time/effectivePeriod'
import {weekdays} from '../common/time/weekdays'
import type {ScheduleSegment, Time} from '../core/types'

const clock = (minutes: number): Time => [Math.floor(minutes / 60), minutes % 60]

/** Formats a segment like "Mon 08:00-18:00 Arm". */
export function segmentText(segment: ScheduleSegment, names: {arm: string; disarm: string}): string {
  const {day, arm, beginTime, endTime} = segment
  const name = weekdays[day - 1]?.shortKey ?? ''
  return `${t(name)} ${clockText(clock(beginTime))}-${clockText(clock(endTime))} ${arm ? names.arm : names.disarm}`
}
