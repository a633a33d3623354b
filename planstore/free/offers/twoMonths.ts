import {toCents} from '../../common/money/toCents'
import {monthsOf} from '../../core/goods/durations'
import type {Amount} from '../../core/types'

/** What two months of a longer plan cost, which it saves. It has cents only where the plan's price has. */
export function twoMonths(price: Amount, seconds: number): number {
  const saved = (Number(price) / (monthsOf(seconds) || 1)) * 2
  return Number.isInteger(Number(price)) ? Math.floor(saved) : toCents(saved)
}
