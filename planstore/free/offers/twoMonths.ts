import {toCents} from '../../common/money/toCents'
import {monthsOf} from '../../core/goods/durations'
import type {Amount} from '../../core/types'

/** Calculates the cost of two months, which a longer plan saves. Has cents only if the plan's price has some. */
export function twoMonths(price: Amount, seconds: number): number {
  const saved = (Number(price) / (monthsOf(seconds) || 1)) * 2
  return Number.isInteger(Number(price)) ? Math.floor(saved) : toCents(saved)
}
