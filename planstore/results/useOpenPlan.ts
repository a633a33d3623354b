import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import type {RaceGuard} from '@app/runtime/screen/createRaceGuard'
import {type NavigationProp, type ParamListBase, useNavigation} from '@react-navigation/native'
import {useRef} from 'react'
import {useContainer} from '../core/containers'
import type {PaymentConfirmation} from './confirmPayment'
import {openPurchasedPlan} from './openPurchasedPlan'
import type {PayResultScreenParams} from './parsePayResultParams'

/**
 * Returns functions that open the purchased plan, and resolve to false if that isn't possible yet. If the user leaves
 * the result screen:
 * - during the payment check, the plan still opens, in the container where the payment began.
 * - during an attempt to open the plan, it stays closed, as they have seen that the payment succeeded. `startRequest`,
 *   the screen's race guard, outdates that attempt, but none that begins after the user has left.
 */
export function useOpenPlan(payment: PayResultScreenParams, startRequest: RaceGuard) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const container = useContainer()
  const {exit} = useRoot()
  const runningAttempt = useRef<Promise<boolean>>(undefined)

  async function attempt({status, orderNo}: PaymentConfirmation): Promise<boolean> {
    const isNewest = startRequest()
    const hasOpened = await openPurchasedPlan({
      payment: {...payment, orderNo},
      paymentStatus: status,
      context: {navigation, container, exit, payOrderNo: payment.orderNo},
      isNewest,
    }).catch(reportError)
    // If the user has left, the plan counts as opened, so that nothing else opens in its place.
    return hasOpened || !isNewest()
  }

  /** Opens the plan. While an attempt is still running, returns its result instead of starting another one. */
  function openPlan(confirmation: PaymentConfirmation): Promise<boolean> {
    if (runningAttempt.current) return runningAttempt.current
    const newAttempt = attempt(confirmation).finally(() => {
      runningAttempt.current = undefined
    })
    runningAttempt.current = newAttempt
    return newAttempt
  }

  /** Like `openPlan`, but tries once more if the running attempt fails. */
  async function openPlanOrRetry(confirmation: PaymentConfirmation): Promise<boolean> {
    const hasOpened = await runningAttempt.current
    return hasOpened || openPlan(confirmation)
  }

  return {openPlan, openPlanOrRetry}
}
