import {roundToCents} from '@app/services/base/roundToCents'
import {toMonths} from '../../core/goods/durations'
import type {Amount} from '../../core/types'

/**
 * Calculates the price of two months, which is shown as the saving of a yearly plan. Has cents only if the plan's price
 * has some.
 */
export function getTwoMonthsPrice(price: Amount, seconds: number): number {
  const monthlyPrice = Number(price) / (toMonths(seconds) || 1)
  const twoMonthsPrice = monthlyPrice * 2
  return Number.isInteger(Number(price)) ? Math.floor(twoMonthsPrice) : roundToCents(twoMonthsPrice)
}
