import {useContainer} from '../../../core/containers'
import type {OnSale} from './isStillSold'
import {type Purchase, payForPlan} from './payForPlan'
import {useOnSale} from './useOnSale'

/**
 * Sells an offer of the calling page, as it was tapped. While one purchase runs, another does nothing. With `onSale` a tap
 * waits for the page's running load, and buys nothing that is gone by then, or sold on worse terms.
 */
export function usePurchase(onSale?: OnSale): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const stillSold = useOnSale(onSale)
  return purchase => {
    const {goods, tag} = purchase
    return payForPlan(purchase, container, async () => tag === undefined || stillSold({goods, tag}), onSale?.renew)
  }
}
