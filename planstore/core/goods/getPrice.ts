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
  const periods = Number(goods.preferentialPeriod)
  const discountType = periods > 1 ? 'discountCycle' : periods === 1 ? 'discountFirstTime' : 'discountEveryTime'
  const kind = getPriceKind(goods)
  const salePrice = goods.salePrice as Amount
  const mktPrice = (goods.mktPrice ?? undefined) as Amount | undefined

  const listPrice = parseAmount(mktPrice) ? (mktPrice as Amount) : salePrice
  const special = parseAmount(goods.preferentialPrice)
  if (kind !== 'plain' && parseAmount(listPrice) > special) {
    const discountMoney = (parseAmount(listPrice) - special).toFixed(2)
    return {kind, discountType, displayPrice: special, strikethroughPrice: listPrice, discountMoney}
  }
  const saved = parseAmount(mktPrice) - parseAmount(salePrice)
  return {
    kind,
    discountType,
    displayPrice: salePrice,
    strikethroughPrice: mktPrice,
    ...(saved > 0 && {discountMoney: saved.toFixed(2)}),
  }
}

function getPriceKind({promoteFlag, isRenew, preferentialPeriod}: RawPrices): Price['kind'] {
  if (promoteFlag === '1') return 'promotion'
  return isRenewing(isRenew) && Number(preferentialPeriod) === 1 ? 'firstSale' : 'plain'
}

/** Returns the saving as a whole percentage, or undefined if nothing is saved. */
export function percentOff({displayPrice, strikethroughPrice}: Price): number | undefined {
  const percent = (1 - Number(displayPrice) / Number(strikethroughPrice)) * 100
  // Remove floating-point errors first: 77.5% may come out as 77.49999999999999, which must still round to 78.
  return percent > 0 ? Math.round(Number(percent.toFixed(6))) : undefined
}
