import type {PopupTimes} from '../../core/promotionStorage'

const MS_PER_UNIT: Record<string, number> = {day: 86_400_000, hour: 3_600_000}

/** Whether a popup may open automatically again. Always true if the interval's unit is unknown. */
export function isPopupDue(times: PopupTimes | undefined, now = Date.now()): boolean {
  const {popIntervalTimeUnit = '', popIntervalTime, popTime} = times ?? {}
  const unit = Object.hasOwn(MS_PER_UNIT, popIntervalTimeUnit) ? MS_PER_UNIT[popIntervalTimeUnit] : undefined
  if (!unit || typeof popTime !== 'number') return true
  return Math.abs(now - popTime) > unit * Number(popIntervalTime)
}
