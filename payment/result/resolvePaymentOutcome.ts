import {reportError} from '@app/runtime/errors/reportError'
import {paymentApi} from '../core/paymentApi'
import {validApplePay, validMomoPay, validPaypalPay, validStripePay} from '../core/paymentProviders'
import type {PaypalApproval, PayResult, PayStatusAnswer} from '../core/types'
import {checkPayResult} from './checkPayResult'
import {confirmPaypalApproval} from './confirmPaypalApproval'
import {isPaid} from './pollUntilPaid'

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

export interface PaymentOutcome {
  /** 'unknown': the server didn't report on the order, so it may or may not be paid. */
  status: PayResult['status'] | 'unknown'
  /** Current order number, which the server may have changed. */
  orderNo: string
  answer?: PayStatusAnswer
}

type PollOptions = Omit<Parameters<typeof checkPayResult>[0], 'orderId'>

/** Determines the outcome for a payment's result page from the server's response about the order. Never rejects. */
export async function resolvePaymentOutcome(
  returned: PaymentReturn,
  pollOptions: PollOptions,
): Promise<PaymentOutcome> {
  const {orderNo, payAppId, result, approval, originalTransactionId} = returned
  const isCard = validStripePay(payAppId)
  if (isCard && !['success', 'unship', 'fail'].includes(String(result))) reportError(`stripe result error:${result}`)
  const isPaypal = validPaypalPay(payAppId)
  const ask = (more?: PollOptions) =>
    checkPayResult({allCount: isPaypal || validMomoPay(payAppId) ? 14 : 10, ...pollOptions, ...more, orderId: orderNo})
  const askOnce = () => ask({allCount: 0})
  const isUnpaid = ({status, result}: PayResult) => status === 'fail' && result !== undefined

  // There may be no approval if the result page was reopened, or opened from the order list.
  const approve = async () =>
    isPaypal && approval?.payerId && approval.token ? confirmPaypalApproval(returned, approval) : undefined
  let approved = await approve()
  if (approved === 'lost') {
    // Wait until the server responds again, then resend the confirmation if the order is still unpaid.
    const firstResponse = await ask({untilResponse: true})
    if (isUnpaid(firstResponse)) approved = await approve()
    if (approved === 'lost' && !isPaid(firstResponse)) return {status: 'unknown', orderNo: firstResponse.orderNo}
  }
  // Always ask the server, because anyone could put a `result` into a link.
  let payResult =
    approved === 'refused' || (isCard && result === 'fail')
      ? await askOnce()
      : await ask({untilPaid: isCard && result === 'unship'})
  if (validApplePay(payAppId) && originalTransactionId && isUnpaid(payResult)) {
    await paymentApi.getTxOrderInfo({thirdTxnId: originalTransactionId}).catch(reportError)
    payResult = await askOnce()
  }
  const {status, result: answer} = payResult
  return answer ? {status, orderNo: payResult.orderNo, answer} : {status: 'unknown', orderNo: payResult.orderNo}
}
