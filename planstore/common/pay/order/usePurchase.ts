import {useContainer} from '../../../core/containers'
import type {OnSale} from './isStillSold'
import {type Purchase, payForPlan} from './payForPlan'
import {useOnSale} from './useOnSale'

/**
 * Returns a function that buys an offer of the calling page as it was tapped. Calls during another purchase are
 * ignored. With `onSale`, it waits for the page's offers to load, and buys nothing if the offer is gone or its terms
 * have become worse.
 */
export function usePurchase(onSale?: OnSale): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const stillSold = useOnSale(onSale)
  return purchase => {
    const {goods, tag} = purchase
    return payForPlan(purchase, container, async () => tag === undefined || stillSold({goods, tag}), onSale?.renew)
  }
}
