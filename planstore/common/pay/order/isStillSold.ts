import type {Goods} from '../../../core/goods/types'
import type {Amount} from '../../../core/types'

/** What a page sells at this moment. */
export interface OnSale {
  /** It is asking for its offers: a tap waits for them. */
  isBusy: boolean
  /** What it asks for an offer by now; nothing when that is gone, or has no room for the chosen cameras. */
  priceOf(goods: Goods): Amount | undefined
}

/** What the user has tapped, and what stood there for it: the page's own price, and that with its tax. */
export interface Tapped {
  goods: Goods
  price: Amount
  shown?: Amount
}

/** Whether a page still sells what was tapped, for no more than stood there; `exactly`: for just that. */
export function isStillSold({goods, price}: Tapped, {priceOf}: OnSale, exactly = false): boolean {
  const now = priceOf(goods)
  if (now === undefined) return false
  return exactly ? Number(now) === Number(price) : Number(now) <= Number(price)
}
