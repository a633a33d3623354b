import {reportError} from '@app/runtime/errors/reportError'
import {paymentApi} from '../core/paymentApi'
import {validPaypalPay} from '../core/paymentProviders'
import {type PendingPayment, updatePendingPayment} from '../core/pendingPayments'
import type {ResultPage} from './openResultPage'

/**
 * Cancels an unpaid order, which would otherwise block the next one, unless it may still be charged. A PayPal approval
 * that arrives later is ignored.
 */
export async function cancelUnpaidOrder(payment: PendingPayment, resultPage: ResultPage): Promise<void> {
  if (!isCancelable(payment, resultPage)) return
  const orderNo = payment.config.orderId
  // Check again in the same atomic update, because an approval may have just arrived.
  const previous = await updatePendingPayment(orderNo, latest =>
    isCancelable(latest, resultPage) ? {stage: 'givenUp'} : undefined,
  )
  // The update has given up the order only if its previous state was cancelable.
  const isGivenUp = previous !== undefined && isCancelable(previous, resultPage)
  if (!isGivenUp) return
  try {
    await paymentApi.cancelOrder({orderNo})
  } catch (failure) {
    reportError(failure)
    await updatePendingPayment(orderNo, () => ({stage: previous.stage}))
  }
}

/**
 * Whether an unpaid order can be canceled safely. Either the App Store has refused it, or PayPal has sent no approval to
 * this plug-in's result page. Any other order may still be charged.
 */
function isCancelable({config, stage}: PendingPayment, resultPage: ResultPage): boolean {
  if (stage === 'refused') return true
  const hasThisResultPage = config.returnRnInfo?.moduleKey === resultPage.moduleKey
  return stage === 'open' && validPaypalPay(config.payAppId) && hasThisResultPage
}
