import type {Goods} from '../../../core/goods/types'
import type {Amount} from '../../../core/types'
import {isAsGood, type PriceTag} from '../../prices/priceTag'

/** Offers that a page sells at the moment. */
export interface OnSale {
  /** Whether the page is loading its offers. A tap on an offer waits until they have loaded. */
  isBusy: boolean
  /**
   * Returns the current price terms of an offer, or undefined if it's no longer available or has no room for the
   * selected cameras.
   */
  tagOf(goods: Goods): PriceTag | undefined
  /** Refetches the offers, as one may expire while the user is looking at it. */
  renew(): void
}

/** Offer that the user tapped, with the price terms that were displayed. */
export interface Tapped {
  goods: Goods
  tag: PriceTag
  /** Amount due now, including tax. */
  shown?: Amount
}

/**
 * Whether a page still sells the tapped offer, on terms that are no worse than the displayed ones. With `exactly`, the
 * terms must be the same.
 */
export function isStillSold({goods, tag}: Tapped, {tagOf}: Pick<OnSale, 'tagOf'>, exactly = false): boolean {
  const now = tagOf(goods)
  return now !== undefined && isAsGood(now, tag) && (!exactly || isAsGood(tag, now))
}
