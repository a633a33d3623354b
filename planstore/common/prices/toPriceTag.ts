import type {Goods} from '../../core/goods/types'
import type {Amount} from '../../core/types'

/** Price terms of an offer, as shown to the user. */
export interface PriceTag {
  now: Amount
  /** Price of every later period; undefined for a plan that doesn't renew. */
  later?: Amount
  /** Number of periods that cost `now`, or infinity if all do. */
  periods: number
  /** Length of the free trial before the first payment, in seconds. 0 without a trial. */
  freeTime: number
  currency: string
  /** Length of a period, in seconds. */
  serviceTime: number
  /** Kind of App Store discount. The App Store only grants it if the order requests the right kind. */
  appStoreDiscount?: Goods['iosDiscountType']
}

/** Value of `periods` if the price never changes. */
const ALL_PERIODS = Number.POSITIVE_INFINITY

/**
 * Returns the price terms of an offer. Pass `now` and `freeTime` if they differ from the offer's own, as for an upgrade
 * or a trial.
 */
export function toPriceTag(goods: Goods, now?: Amount, freeTime = 0): PriceTag {
  const {price, renewFlag, salePrice, preferentialPeriod = 0, currency, serviceTime, iosDiscountType} = goods
  const terms = {
    now: now ?? price.displayPrice,
    freeTime,
    currency,
    serviceTime,
    appStoreDiscount: iosDiscountType || undefined,
  }
  if (renewFlag !== 'renew') return {...terms, periods: ALL_PERIODS}

  const isOwnPrice = now === undefined
  // If every period is discounted, renewals cost the discounted price, too.
  const later = isOwnPrice && price.discountType === 'discountEveryTime' ? price.displayPrice : salePrice
  const isCheaperAtFirst = Number(terms.now) < Number(later)
  if (!isCheaperAtFirst) return {...terms, later, periods: ALL_PERIODS}

  // A price that differs from the offer's own, as for an upgrade, applies only to the first period.
  const periods = isOwnPrice ? Math.max(1, preferentialPeriod) : 1
  return {...terms, later, periods}
}

/** Whether the current terms are no worse than those shown to the user. */
export function isPriceNoWorse(current: PriceTag, shown: PriceTag): boolean {
  const isSameKind =
    current.currency === shown.currency &&
    current.serviceTime === shown.serviceTime &&
    current.appStoreDiscount === shown.appStoreDiscount &&
    (current.later === undefined) === (shown.later === undefined)
  if (!isSameKind) return false

  const isNoDearer = Number(current.now) <= Number(shown.now) && Number(current.later ?? 0) <= Number(shown.later ?? 0)
  if (!isNoDearer) return false

  // Fewer discounted periods don't matter if the later ones don't cost more than the discounted price shown.
  const staysCheap = Number(current.later) <= Number(shown.now)
  const isDiscountNoShorter = current.periods >= shown.periods || staysCheap
  return current.freeTime >= shown.freeTime && isDiscountNoShorter
}

/** Whether the current terms are neither better nor worse than those shown to the user. */
export const isSamePrice = (current: PriceTag, shown: PriceTag): boolean =>
  isPriceNoWorse(current, shown) && isPriceNoWorse(shown, current)
