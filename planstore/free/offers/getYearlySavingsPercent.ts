import {toMonths} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'

/** Calculates the percentage that a yearly plan saves over the monthly plan of the same grade, rounded down. */
export function getYearlySavingsPercent(offer: Goods, offers: readonly Goods[]): number | undefined {
  if (toMonths(offer.serviceTime) !== 12) return undefined
  const month = offers.find(({grade, serviceTime}) => grade === offer.grade && toMonths(serviceTime) === 1)
  const [monthly, share] = [Number(month?.salePrice), Number(offer.salePrice) / 12]
  const percent = monthly > 0 && share > 0 ? Math.floor(100 * (1 - share / monthly)) : 0
  return percent > 0 ? percent : undefined
}
