import {daysOf} from '../../core/goods/durations'

export interface PlanPeriod {
  unit: 'year' | 'month' | 'day'
  count: number
}

const DAYS_A_MONTH = 31

/** A plan's length in the largest unit that fits whole. A year is twelve months of 31 days here, and 0 seconds are years. */
export function planPeriod(seconds: number | string, yearDays = 12 * DAYS_A_MONTH): PlanPeriod {
  const days = daysOf(seconds)
  if (days % yearDays === 0) return {unit: 'year', count: days / yearDays}
  if (days % DAYS_A_MONTH === 0) return {unit: 'month', count: days / DAYS_A_MONTH}
  return {unit: 'day', count: days}
}
