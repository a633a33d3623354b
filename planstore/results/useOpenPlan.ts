import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {type NavigationProp, type ParamListBase, useNavigation} from '@react-navigation/native'
import {useRef} from 'react'
import {useContainer} from '../core/containers'
import type {PaidOrder} from './confirmPayment'
import type {PayResultScreenParams} from './parsePayResultParams'
import {preparePurchasedPlan} from './preparePurchasedPlan'

/**
 * Returns a function that opens the purchased plan, and resolves to false if that isn't possible yet. If the user leaves
 * the result screen:
 * - during the payment check, the plan still opens, in the container where the payment began.
 * - during an attempt to open the plan, it stays closed, as they have seen that the payment succeeded.
 */
export function useOpenPlan(payment: PayResultScreenParams) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const container = useContainer()
  const {exit} = useRoot()
  // Leaving the screen outdates the running attempt, but none that begins afterwards.
  const startAttempt = useRaceGuard()
  const runningAttempt = useRef<Promise<boolean>>(undefined)

  async function attempt(order: PaidOrder): Promise<boolean> {
    const isNewest = startAttempt()
    try {
      const showPlan = await preparePurchasedPlan(payment, order, {navigation, container, exit})
      // If the user has left, the plan counts as opened, so that nothing else opens in its place.
      if (!isNewest()) return true
      if (!showPlan) return false
      showPlan()
      return true
    } catch (failure) {
      reportError(failure)
      return !isNewest()
    }
  }

  /** Opens the plan. If an attempt is still running, waits for it, and only starts another one if it fails. */
  return async function openPlan(order: PaidOrder): Promise<boolean> {
    const hasOpened = await runningAttempt.current
    if (hasOpened) return true
    // After two quick taps, the first one has already started another attempt.
    if (runningAttempt.current) return runningAttempt.current
    const newAttempt = attempt(order).finally(() => {
      runningAttempt.current = undefined
    })
    runningAttempt.current = newAttempt
    return newAttempt
  }
}
