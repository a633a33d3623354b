import type {PopupTimes} from '../../core/promotionStorage'

const MS_PER_UNIT = new Map([
  ['day', 86_400_000],
  ['hour', 3_600_000],
])

/** Whether a popup may open automatically again. Always true if the interval's unit is unknown. */
export function isPopupDue(times: PopupTimes | undefined, now = Date.now()): boolean {
  const {popIntervalTimeUnit = '', popIntervalTime, popTime} = times ?? {}
  const msPerUnit = MS_PER_UNIT.get(popIntervalTimeUnit)
  if (!msPerUnit || typeof popTime !== 'number') return true
  // NaN if the interval has no number. No time is greater than that, so the popup never opens again.
  const interval = msPerUnit * Number(popIntervalTime)
  // Negative if the phone's clock has been set back. Without `Math.abs`, the popup could then stay away for years.
  const elapsed = now - popTime
  return Math.abs(elapsed) > interval
}
