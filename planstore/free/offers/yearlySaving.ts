import {monthsOf} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'

/** What a year costs less than twelve months of the same grade, in whole per cent; nothing without such a month. */
export function yearlySaving(offer: Goods, offers: readonly Goods[]): number | undefined {
  if (monthsOf(offer.serviceTime) !== 12) return undefined
  const month = offers.find(({grade, serviceTime}) => grade === offer.grade && monthsOf(serviceTime) === 1)
  const [monthly, share] = [Number(month?.salePrice), Number(offer.salePrice) / 12]
  const percent = monthly > 0 && share > 0 ? Math.floor(100 * (1 - share / monthly)) : 0
  return percent > 0 ? percent : undefined
}
