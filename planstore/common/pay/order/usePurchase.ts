import {useContainer} from '../../../core/containers'
import type {CurrentOffers} from './isStillSold'
import {type Purchase, payForPlan} from './payForPlan'
import {useOfferCheck} from './useOfferCheck'

/**
 * Returns a function that buys an offer. Calls during another purchase are ignored. With `onSale`, it first waits for
 * the page's offers to load, and buys nothing if the tapped offer is gone or its terms have become worse.
 */
export function usePurchase(onSale?: CurrentOffers): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const stillSold = useOfferCheck(onSale)
  return purchase => {
    const {goods, tag} = purchase
    return payForPlan(purchase, container, async () => tag === undefined || stillSold({goods, tag}), onSale?.renew)
  }
}
