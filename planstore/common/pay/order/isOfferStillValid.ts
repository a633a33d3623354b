import type {Goods} from '../../../core/goods/types'
import type {Amount} from '../../../core/types'
import {isPriceNoWorse, isSamePrice, type PriceTag} from '../../prices/toPriceTag'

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
  /** Displayed amount due now, including tax. */
  shownTotal?: Amount
}

type OfferPrices = Pick<CurrentOffers, 'getPriceTag'>

/** Whether a page still sells the tapped offer, on terms that are no worse than the displayed ones. */
export function isOfferStillValid({goods, tag}: TappedOffer, {getPriceTag}: OfferPrices): boolean {
  const currentTag = getPriceTag(goods)
  return currentTag !== undefined && isPriceNoWorse(currentTag, tag)
}

/** Whether a page still sells the tapped offer on exactly the displayed terms. */
export function isOfferUnchanged({goods, tag}: TappedOffer, {getPriceTag}: OfferPrices): boolean {
  const currentTag = getPriceTag(goods)
  return currentTag !== undefined && isSamePrice(currentTag, tag)
}
