import {toast} from '@app/ui/toast'
import {paymentText} from '../core/paymentText'
import {type PendingPayment, updatePendingPayment} from '../core/pendingPayments'
import type {OrderReport} from '../core/types'
import {openResultPage, type ResultPage, replaceResultPage} from './openResultPage'
import {isPaid} from './pollOrder'
import {pollUntilPaid} from './pollUntilPaid'

export interface CheckedPayment {
  payment: PendingPayment
  report: OrderReport
}

/** Asks the server once about each payment. */
export const checkPayments = (payments: PendingPayment[]): Promise<CheckedPayment[]> =>
  Promise.all(payments.map(async payment => ({payment, report: await pollUntilPaid(payment.config, 1)})))

/**
 * Opens the result of the newest paid payment, unless it is already open. If none is paid but the state of one is
 * unknown, shows a toast. Returns false if neither is the case.
 *
 * `page` is the result page of a screen on which the user has just tapped an offer.
 */
export async function openPaidResult(checkedPayments: CheckedPayment[], page?: ResultPage): Promise<boolean> {
  const paid = checkedPayments.findLast(({report}) => isPaid(report))
  if (paid) {
    await openResult(paid.payment, page)
    return true
  }
  const isUnknown = checkedPayments.some(({report}) => report.status === 'unknown')
  if (isUnknown) toast.info(paymentText('error.operateFail'))
  return isUnknown
}

/** Opens the result of a payment, unless its page has opened by itself while the server was asked about the payment. */
async function openResult({config, stage: stageBeforeCheck}: PendingPayment, page?: ResultPage): Promise<void> {
  const previous = await updatePendingPayment(config.orderId, () => ({stage: 'told'}))
  const hasTappedOffer = page !== undefined
  // To tap an offer, the user must have left a result page that had opened before.
  const hasLeftResultPage = hasTappedOffer && ['approved', 'told', 'seen'].includes(stageBeforeCheck)
  const isResultPageOpen = previous?.stage === 'told' && !hasLeftResultPage
  if (isResultPageOpen) return
  openResultPage(page ? replaceResultPage(config, page) : config)
}
