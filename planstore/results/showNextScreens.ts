import {removePendingPayment} from '@app/payment/core/pendingPayments'
import {type NavigationProp, type ParamListBase, StackActions} from '@react-navigation/native'
import {getStartingContainer, resetTo} from '../common/planChange/payNavigation'
import type {Container} from '../core/containers'
import {isOfferScreen, popPastOffers} from '../core/navigation'
import type {NextScreens} from './decideNextScreens'
import type {PayResultScreenParams} from './parsePayResultParams'

/** Navigation and container of the payment result screen. */
export interface ResultScreenContext {
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>
  container: Container
  /** Closes the container. */
  exit(): void
}

/**
 * Shows the screens that follow a payment in the container where the payment began. If that is another container, this
 * one closes.
 */
export function showNextScreens(
  screens: NextScreens,
  {type, lastRnKey, orderNo: payOrderNo}: PayResultScreenParams,
  {navigation, container, exit}: ResultScreenContext,
): void {
  const {next} = screens
  // Look up the starting container only now, because it may have closed during the requests.
  const start = getStartingContainer({lastRnKey, rnKey: container.key, payOrderNo})
  if (!start?.navigation) {
    navigation.dispatch(StackActions.replace(next.name, next.params))
    return
  }
  // If the user left this screen and bought again, it's open twice, and both instances get here. Show the result only
  // once.
  const isAlreadyShown = payOrderNo !== '' && start.shownOrderNo === payOrderNo
  if (!isAlreadyShown) {
    start.shownOrderNo = payOrderNo
    showInStartingContainer(start, screens, type)
  }
  // The other container shows the result even if the user has left this screen, so the payment is no longer pending.
  void removePendingPayment(payOrderNo)
  exit()
}

function showInStartingContainer(
  start: Container,
  {next, below}: NextScreens,
  type: PayResultScreenParams['type'],
): void {
  if (below) {
    resetTo(start, [...below, next])
    return
  }
  // Remove the offers after a trial, which can be claimed only once. Otherwise, open the result on top, because the
  // store can sell more, or the user may have moved on to another screen.
  const isUsedUp = type === 'free' && isOfferScreen(start.navigation?.getCurrentRoute()?.name)
  if (isUsedUp) start.navigation?.dispatch(popPastOffers(next.name, next.params))
  else start.navigation?.dispatch(StackActions.push(next.name, next.params))
}
