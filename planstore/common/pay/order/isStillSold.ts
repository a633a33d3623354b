import type {Goods} from '../../../core/goods/types'
import type {Amount} from '../../../core/types'
import {isAsGood, type PriceTag} from '../../prices/priceTag'

/** What a page sells at this moment. */
export interface OnSale {
  /** It is asking for its offers: a tap waits for them. */
  isBusy: boolean
  /** On what terms it sells an offer by now; nothing when that is gone, or has no room for the chosen cameras. */
  tagOf(goods: Goods): PriceTag | undefined
  /** Asks for its offers anew: one may expire before the user's eyes. */
  renew(): void
}

/** What the user has tapped, and what stood there for it. */
export interface Tapped {
  goods: Goods
  tag: PriceTag
  /** What is due now, with its tax. */
  shown?: Amount
}

/** Whether a page still sells what was tapped, on terms no worse than those that stood there; `exactly`: on just those. */
export function isStillSold({goods, tag}: Tapped, {tagOf}: Pick<OnSale, 'tagOf'>, exactly = false): boolean {
  const now = tagOf(goods)
  return now !== undefined && isAsGood(now, tag) && (!exactly || isAsGood(tag, now))
}
