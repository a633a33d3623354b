import {reportError} from '@app/runtime/errors/reportError'
import {getPaymentProvider, type Provider} from '../core/paymentProviders'
import type {OrderReport, OrderStatus, PaypalApproval} from '../core/types'
import {confirmPaypalApproval} from './confirmPaypalApproval'
import {lookUpTransaction} from './lookUpTransaction'
import {isPaid, type OrderQuery, type PollLimits, pollOrder} from './pollOrder'

/** Parameters with which the result page of a payment was opened. */
export interface PaymentReturn {
  orderNo: string
  payAppId: string
  /** Outcome of a card payment, as reported by the web payment center. */
  result?: string
  /** Its fields are empty strings if PayPal returned no approval. */
  approval?: PaypalApproval
  /** Transaction ID of an App Store purchase. */
  originalTransactionId?: string
}

export interface PaymentOutcome extends OrderReport {
  /** 'unknown': the server didn't report on the order, so it may or may not be paid. */
  status: Exclude<OrderStatus, 'refused'>
}

/** Polls the server about the payment's order. The limits have defaults that depend on the provider. */
type Poll = (limits?: Partial<PollLimits>) => Promise<OrderReport>

/** Determines the outcome for a payment's result page from the server's response about the order. Never rejects. */
export async function resolvePaymentOutcome(
  returned: PaymentReturn,
  query: OrderQuery,
  limits?: Pick<PollLimits, 'maxRequests'>,
): Promise<PaymentOutcome> {
  const provider = getPaymentProvider(returned.payAppId)
  const maxRequests = provider === 'paypal' || provider === 'momo' ? 15 : 11
  const poll: Poll = ownLimits => pollOrder(returned.orderNo, query, {maxRequests, ...limits, ...ownLimits})
  const report = await fetchReport(provider, returned, poll)
  // Lost requests are logged without the order number.
  if (report.status === 'unknown') reportError(`payment result unknown: order ${report.orderNo}, ${provider}`)
  return {...report, status: report.status === 'refused' ? 'unknown' : report.status}
}

function fetchReport(provider: Provider | undefined, returned: PaymentReturn, poll: Poll): Promise<OrderReport> {
  switch (provider) {
    case 'paypal':
      return fetchPaypalReport(returned, poll)
    case 'stripe':
      return fetchCardReport(returned, poll)
    case 'apple':
      return fetchAppStoreReport(returned, poll)
    default:
      return poll()
  }
}

async function fetchPaypalReport(returned: PaymentReturn, poll: Poll): Promise<OrderReport> {
  const {approval} = returned
  // There may be no approval if the result page was reopened, or opened from the order list. The payer ID doesn't matter,
  // because PayPal leaves it out for renewing plans.
  if (!approval?.token) return poll()

  const confirmation = await confirmPaypalApproval(returned, approval)
  if (confirmation !== 'lost') return pollAfterConfirmation(confirmation, poll)

  // Wait until the server responds again, then resend the confirmation if the order is still unpaid.
  const firstReport = await poll({until: 'answered'})
  // A paid order needs no confirmation, so only wait for its delivery.
  if (isPaid(firstReport)) return poll()
  if (firstReport.status === 'fail') {
    const secondConfirmation = await confirmPaypalApproval(returned, approval)
    if (secondConfirmation !== 'lost') return pollAfterConfirmation(secondConfirmation, poll)
  }
  // The server may still receive the approval and charge the user.
  return {status: 'unknown', orderNo: firstReport.orderNo}
}

/** Polls only once after a refusal, as there is no charge to wait for. */
const pollAfterConfirmation = (confirmation: 'arrived' | 'refused', poll: Poll): Promise<OrderReport> =>
  confirmation === 'refused' ? poll({maxRequests: 1}) : poll()

function fetchCardReport({result}: PaymentReturn, poll: Poll): Promise<OrderReport> {
  // Always ask the server, because anyone could put a `result` into a link.
  switch (result) {
    case 'success':
      return poll()
    case 'unship':
      return poll({until: 'paid'})
    case 'fail':
      return poll({maxRequests: 1})
    default:
      reportError(`stripe result error:${result}`)
      return poll()
  }
}

async function fetchAppStoreReport({originalTransactionId}: PaymentReturn, poll: Poll): Promise<OrderReport> {
  const firstReport = await poll()
  if (firstReport.status !== 'fail' || !originalTransactionId) return firstReport
  // The server may not know about the payment yet, so make it look up the transaction.
  const hasLookedUp = await lookUpTransaction(originalTransactionId)
  const lastReport = await poll({maxRequests: 1})
  // Without the lookup, an order that the App Store has charged may still show as unpaid.
  const isUncertain = lastReport.status === 'fail' && !hasLookedUp
  return isUncertain ? {status: 'unknown', orderNo: lastReport.orderNo} : lastReport
}
