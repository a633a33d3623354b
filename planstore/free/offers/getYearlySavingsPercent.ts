import {toMonths} from '../../core/goods/durations'
import type {Goods} from '../../core/goods/types'

/** Calculates the percentage that a yearly plan saves over the monthly plan of the same grade, rounded down. */
export function getYearlySavingsPercent(offer: Goods, offers: readonly Goods[]): number | undefined {
  if (toMonths(offer.serviceTime) !== 12) return undefined
  const monthlyOffer = offers.find(({grade, serviceTime}) => grade === offer.grade && toMonths(serviceTime) === 1)
  if (!monthlyOffer) return undefined

  const monthlyPrice = Number(monthlyOffer.salePrice)
  const yearlyPricePerMonth = Number(offer.salePrice) / 12
  const hasPrices = monthlyPrice > 0 && yearlyPricePerMonth > 0
  if (!hasPrices) return undefined

  const percent = Math.floor(100 * (1 - yearlyPricePerMonth / monthlyPrice))
  return percent > 0 ? percent : undefined
}
