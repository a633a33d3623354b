import {reportError} from '@app/runtime/errors/reportError'
import {useContainer} from '../../../core/containers'
import {navigateTo} from '../../../core/navigation'
import type {CreatedOrder} from '../../../core/services/orders'
import {showRefusalNotice} from '../refusals/showRefusalNotice'
import type {OrderOptions} from './buildOrderBody'
import {buildReturnProps, type ReturnProps, type SellingPage} from './buildReturnProps'
import {createStrategyOrder} from './createStrategyOrder'
import type {CurrentOffers} from './isOfferStillValid'
import {type OfferPurchase, purchaseOffer} from './purchaseOffer'
import {useOfferCheck} from './useOfferCheck'

/** Purchase on any screen except the shop and the screen for changing a plan. */
interface Purchase extends Pick<OfferPurchase, 'tapped' | 'payAppId' | 'plan'> {
  order: OrderOptions
  from: SellingPage
  returnTo: ReturnProps
  /** Name of the selling screen in the error log. */
  screen: string
  /** Called when the order has been created, before it is paid. */
  onOrderCreated?(order: CreatedOrder): void
  /** Returns the failure to explain to the user, or undefined if another screen has opened instead. */
  onRefused?(failure: unknown): Promise<unknown>
}

/**
 * Returns a function that creates the order for an offer and starts its payment. It first waits for the page's offers
 * to load, and buys nothing if the tapped offer is gone or its terms have become worse. Calls during another purchase
 * are ignored. Errors are shown to the user, so the promise never rejects.
 */
export function usePurchase(currentOffers: CurrentOffers): (purchase: Purchase) => Promise<void> {
  const container = useContainer()
  const checkOffer = useOfferCheck(currentOffers)

  function openPlan(strategyId?: string) {
    if (container.navigation) navigateTo(container.navigation, 'vipStrategyStrategyDetail', {strategyId})
  }
  const explain = (failure: unknown) =>
    showRefusalNotice({failure, openPlan, refetch: currentOffers.refetch}, container)

  return ({tapped, payAppId, plan, order, from, returnTo, screen, onOrderCreated, onRefused}) => {
    const {app_enter_from: enter_from, agentFrom} = container.launch
    const purchase: OfferPurchase = {
      tapped,
      payAppId,
      // `returnTo` contains the IDs of the page's own camera. They identify a repeated purchase even if the first one
      // has moved all cameras to the new plan, so that `deviceList` is empty.
      devices: [...(order.deviceList ?? []), order.device, returnTo],
      plan,
      isStillOffered: () => checkOffer(tapped),
      async placeOrder() {
        const created = await createStrategyOrder({...order, payAppId, goods: tapped.goods, screen})
        onOrderCreated?.(created)
        return created
      },
      getPaymentDetails: () => ({
        returnTo: buildReturnProps(from, {lastRnKey: container.key, enter_from, agentFrom, ...returnTo}),
        screen,
      }),
      async onRefused(failure) {
        const cause = onRefused ? await onRefused(failure) : failure
        if (cause !== undefined) await explain(cause)
        reportError(failure)
      },
    }
    return purchaseOffer(purchase, container)
  }
}
