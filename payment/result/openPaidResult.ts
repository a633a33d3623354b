import {toast} from '@app/ui/toast'
import {paymentText} from '../core/paymentText'
import {type PendingPayment, updatePendingPayment} from '../core/pendingPayments'
import type {OrderReport} from '../core/types'
import {lookUpTransaction} from './lookUpTransaction'
import {openResultPage, type ResultPage, replaceResultPage} from './openResultPage'
import {isPaid} from './pollOrder'
import {pollUntilPaid} from './pollUntilPaid'

export interface CheckedPayment {
  payment: PendingPayment
  report: OrderReport
}

/** Asks the server about each payment. */
export const checkPayments = (payments: PendingPayment[]): Promise<CheckedPayment[]> =>
  Promise.all(payments.map(checkPayment))

async function checkPayment(payment: PendingPayment): Promise<CheckedPayment> {
  const {config, originalTransactionId} = payment
  const report = await pollUntilPaid(config, 1)
  if (report.status !== 'fail' || !originalTransactionId) return {payment, report}
  // The server may not know yet that the App Store has charged the order. If it refuses the lookup, the order still
  // counts as unpaid. Otherwise, the user couldn't buy again for up to a day.
  await lookUpTransaction(originalTransactionId)
  const reportAfterLookup = await pollUntilPaid(config, 1)
  return {payment, report: reportAfterLookup}
}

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
