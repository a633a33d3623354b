import type {Goods} from '../../../core/goods/types'
import type {Amount} from '../../../core/types'
import {isPriceNoWorse, type PriceTag} from '../../prices/toPriceTag'

/** Offers that a page sells at the moment. */
export interface CurrentOffers {
  /** Whether the page is loading its offers. A tap on an offer waits until they have loaded. */
  isBusy: boolean
  /**
   * Returns the current price terms of an offer, or undefined if it's no longer available or has no room for the
   * selected cameras.
   */
  getPriceTag(goods: Goods): PriceTag | undefined
  /** Refetches the offers, as one may expire while the user is looking at it. */
  refetch(): void
}

/** Offer that the user tapped, with the price terms that were displayed. */
export interface TappedOffer {
  goods: Goods
  tag: PriceTag
  /** Amount due now, including tax. */
  shown?: Amount
}

/**
 * Whether a page still sells the tapped offer, on terms that are no worse than the displayed ones. With
 * `requiresSameTerms`, they must be the same.
 */
export function isOfferStillValid(
  {goods, tag}: TappedOffer,
  {getPriceTag}: Pick<CurrentOffers, 'getPriceTag'>,
  requiresSameTerms = false,
): boolean {
  const now = getPriceTag(goods)
  return now !== undefined && isPriceNoWorse(now, tag) && (!requiresSameTerms || isPriceNoWorse(tag, now))
}
