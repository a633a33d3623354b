import {monthsOf} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'

/**
 * Calculates how much a yearly plan saves over twelve monthly payments of the same grade, as a whole percentage.
 * Returns undefined if it saves nothing or there is no monthly plan to compare with.
 */
export function yearlySaving(offer: Goods, offers: readonly Goods[]): number | undefined {
  if (monthsOf(offer.serviceTime) !== 12) return undefined
  const month = offers.find(({grade, serviceTime}) => grade === offer.grade && monthsOf(serviceTime) === 1)
  const [monthly, share] = [Number(month?.salePrice), Number(offer.salePrice) / 12]
  const percent = monthly > 0 && share > 0 ? Math.floor(100 * (1 - share / monthly)) : 0
  return percent > 0 ? percent : undefined
}
