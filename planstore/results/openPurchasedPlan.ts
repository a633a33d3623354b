import {removePendingPayment} from '@app/payment/core/pendingPayments'
import {reportError} from '@app/runtime/errors/reportError'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {type NavigationProp, type ParamListBase, StackActions} from '@react-navigation/native'
import {getBaseRoute, getStartingContainer, type RouteEntry, resetTo} from '../common/planChange/payNavigation'
import {startModule} from '../core/bridge'
import type {Container} from '../core/containers'
import {isAddDeviceFreeTrialActivate} from '../core/devices'
import {isOfferScreen, popPastOffers} from '../core/navigation'
import {KeepUserAction} from '../core/services/resources'
import type {PaymentConfirmation} from './confirmPayment'
import {fetchPurchasedPlan, type PurchasedPlan} from './fetchPurchasedPlan'
import {type ConfirmedPurchase, getNextScreen, getScreenBelow} from './getNextScreen'
import type {PayResultScreenParams} from './parsePayResultParams'

/** Navigation and container of the payment result screen. */
export interface ResultScreenContext {
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>
  container: Container
  /** Closes the container. */
  exit(): void
  /** Order number that the screen was opened with. */
  payOrderNo: string
}

/** Returns the user to the host app's page for agents, which sent them here to buy a plan. */
function returnToAgent({device}: PayResultScreenParams, guide: PurchasedPlan['guide']): void {
  const {deviceId, productId, channelId} = device
  if (guide?.needShapeDetectionGuide) KeepUserAction({deviceId, productId, popType: 'chooseConfirm'}).catch(reportError)
  startModule({
    mk: 'AISmartScene',
    mn: 'ActivationResult',
    ext: {enter_from: 'vas', pid: productId, did: deviceId, cid: channelId},
    bundleVersion: '9.6.0.0',
    statusBarStyle: '0',
  }).catch(showOpenFailure)
}

/** Builds the screens that go below the next one in the container where the payment began. */
function buildScreensBelow(paid: ConfirmedPurchase): RouteEntry[] {
  const {page, guide} = paid
  const place = getScreenBelow(paid)
  if (place === 'nothing') return []
  const device = place === 'device' ? (page.device.deviceId ? page.device : guide?.device) : undefined
  const params = {...page.params, ...(guide && {isNeedShapeDetectionModal: guide.needShapeDetectionGuide})}
  return [getBaseRoute({device, params, rnKey: page.lastRnKey})]
}

/**
 * Opens the purchased plan in the container where the payment began. If that is another container, this one closes.
 * Resolves to false if the plan can't be found yet.
 */
export async function openPurchasedPlan(
  page: PayResultScreenParams,
  paymentStatus: PaymentConfirmation['status'],
  {navigation, container, exit, payOrderNo}: ResultScreenContext,
  isNewest: () => boolean,
): Promise<boolean> {
  const purchased = await fetchPurchasedPlan(page, paymentStatus)
  if (!purchased || !isNewest()) return false
  if (page.isFromAgentPage) {
    returnToAgent(page, purchased.guide)
    return true
  }
  const {launch, key: rnKey} = container
  const paid: ConfirmedPurchase = {
    ...purchased,
    guide: purchased.guide?.needAiAgentGuide ? purchased.guide : undefined,
    page,
    launch,
    addsDevice: isAddDeviceFreeTrialActivate({...launch, enter_from: page.enterFrom}),
    launchAddsDevice: isAddDeviceFreeTrialActivate(launch),
  }
  // Skip the agent's guide if the plan has room for more cameras, which the result screen lets the user add. In a
  // promotion, all cameras have been selected already.
  if (purchased.hasRoomForMore && !page.isFromPromotion && !paid.addsDevice && !paid.launchAddsDevice)
    paid.guide = undefined
  const next = getNextScreen(paid)
  // Look up the starting container only now, because it may have closed in the meantime.
  const start = getStartingContainer({lastRnKey: page.lastRnKey, rnKey, payOrderNo})
  if (!start?.navigation) {
    navigation.dispatch(StackActions.replace(next.name, next.params))
    return true
  }
  // If the user left this screen and bought again, it's open twice, and both instances get here. Show the result only
  // once.
  if (!payOrderNo || start.shownOrderNo !== payOrderNo) {
    start.shownOrderNo = payOrderNo
    if (getScreenBelow(paid) === 'asIs') {
      // Remove the offers after a trial, which can be claimed only once. Otherwise, open the result on top, because the
      // store can sell more, or the user may have moved on to another screen.
      const isUsedUp = paid.type === 'free' && isOfferScreen(start.navigation.getCurrentRoute()?.name)
      start.navigation.dispatch((isUsedUp ? popPastOffers : StackActions.push)(next.name, next.params))
    } else resetTo(start, [...buildScreensBelow(paid), next])
  }
  // The other container shows the result even if the user has left this screen, so the payment is no longer pending.
  void removePendingPayment(payOrderNo)
  exit()
  return true
}
