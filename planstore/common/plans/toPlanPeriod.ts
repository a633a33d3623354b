import {toDays} from '../../core/goods/durations'

export interface PlanPeriod {
  unit: 'year' | 'month' | 'day'
  count: number
}

const DAYS_PER_MONTH = 31

/**
 * Converts a plan's duration to the largest unit that divides it evenly. By default a year has 12 months of 31 days. A
 * duration of 0 counts as 0 years.
 */
export function toPlanPeriod(seconds: number | string, yearDays = 12 * DAYS_PER_MONTH): PlanPeriod {
  const days = toDays(seconds)
  if (days % yearDays === 0) return {unit: 'year', count: days / yearDays}
  if (days % DAYS_PER_MONTH === 0) return {unit: 'month', count: days / DAYS_PER_MONTH}
  return {unit: 'day', count: days}
}
