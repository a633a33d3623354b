import type {Amount} from '../types'
import {isRenewing} from './isRenewing'
import type {Price} from './types'

/** Prices as sent by the server: numbers or strings, any of which may be missing. */
export interface RawPrices {
  salePrice?: unknown
  mktPrice?: unknown
  preferentialPrice?: unknown
  preferentialPeriod?: unknown
  promoteFlag?: unknown
  isRenew?: unknown
}

/** Returns NaN for an empty price, as 0 would mean free. */
const parseAmount = (amount: unknown): number =>
  amount === undefined || amount === null || amount === '' ? Number.NaN : Number(amount)

/** Calculates what the user pays now, the crossed-out price and the saving. */
export function getPrice(goods: RawPrices): Price {
  const discountType = getDiscountType(Number(goods.preferentialPeriod))
  const salePrice = goods.salePrice as Amount
  const mktPrice = (goods.mktPrice ?? undefined) as Amount | undefined

  const marketAmount = parseAmount(mktPrice)
  const hasMarketPrice = marketAmount !== 0 && !Number.isNaN(marketAmount)
  const regularPrice = hasMarketPrice ? (mktPrice as Amount) : salePrice

  const specialPrice = parseAmount(goods.preferentialPrice)
  const specialSaving = parseAmount(regularPrice) - specialPrice
  if (hasSpecialPrice(goods) && specialSaving > 0) {
    return {
      discountType,
      displayPrice: specialPrice,
      strikethroughPrice: regularPrice,
      discountMoney: specialSaving.toFixed(2),
    }
  }

  const saving = marketAmount - parseAmount(salePrice)
  return {
    discountType,
    displayPrice: salePrice,
    strikethroughPrice: mktPrice,
    discountMoney: saving > 0 ? saving.toFixed(2) : undefined,
  }
}

/** Whether `preferentialPrice` applies: in a promotion, or for the first period of a renewing plan. */
function hasSpecialPrice({promoteFlag, isRenew, preferentialPeriod}: RawPrices): boolean {
  const isForFirstPeriod = isRenewing(isRenew) && Number(preferentialPeriod) === 1
  return promoteFlag === '1' || isForFirstPeriod
}

function getDiscountType(discountedPeriods: number): Price['discountType'] {
  if (discountedPeriods === 1) return 'discountFirstTime'
  return discountedPeriods > 1 ? 'discountCycle' : 'discountEveryTime'
}

/** Returns the saving as a whole percentage, or undefined if nothing is saved. */
export function percentOff({displayPrice, strikethroughPrice}: Price): number | undefined {
  const percent = (1 - Number(displayPrice) / Number(strikethroughPrice)) * 100
  // Remove floating-point errors first: 77.5% may come out as 77.49999999999999, which must still round to 78.
  return percent > 0 ? Math.round(Number(percent.toFixed(6))) : undefined
}
