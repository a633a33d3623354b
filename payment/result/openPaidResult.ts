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

async function openResult({config, stage}: PendingPayment, page?: ResultPage): Promise<void> {
  const latest = await updatePendingPayment(config.orderId, () => ({stage: 'told'}))
  // If the result was already shown before the tap, the user has left it, so open it again.
  const wasShownBeforeTap = page !== undefined && ['approved', 'told', 'seen'].includes(stage)
  // If it was shown during the request to the server, it is still open, so don't open it twice.
  const isOpen = latest?.stage === 'told' && !wasShownBeforeTap
  if (!isOpen) openResultPage(page ? replaceResultPage(config, page) : config)
}
