import {useContainer} from '../../../core/containers'
import type {CurrentOffers} from './isOfferStillValid'
import {type Purchase, payForPlan} from './payForPlan'
import {useOfferCheck} from './useOfferCheck'

/**
 * Returns a function that buys an offer. Calls during another purchase are ignored. With `currentOffers`, it first
 * waits for the page's offers to load, and buys nothing if the tapped offer is gone or its terms have become worse.
 */
export function usePurchase(currentOffers?: CurrentOffers): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const checkOffer = useOfferCheck(currentOffers)
  return purchase => payForPlan(purchase, container, () => checkOffer(purchase.tapped), currentOffers?.refetch)
}
