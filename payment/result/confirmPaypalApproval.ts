import {reportError} from '@app/runtime/errors/reportError'
import {isRefusal} from '@app/runtime/request/isRefusal'
import {paymentApi} from '../core/paymentApi'
import {updatePendingPayment} from '../core/pendingPayments'
import type {PaypalApproval} from '../core/types'

interface Order {
  orderNo: string
  payAppId: string
}
/**
 * 'arrived': the server has the approval and reports later whether the user was charged. 'lost': there was no response,
 * so it may or may not have arrived.
 */
type ApprovalOutcome = 'arrived' | 'refused' | 'lost'

/** Approvals already sent, keyed by order number and token, so entries of different users can't collide. */
const sentApprovals = new Map<string, Promise<ApprovalOutcome>>()

async function sendApproval(
  {orderNo, payAppId}: Order,
  approval: PaypalApproval,
  isResend: boolean,
): Promise<ApprovalOutcome> {
  let outcome: ApprovalOutcome = 'arrived'
  try {
    await paymentApi.confirmPaypal({...approval, payAppId, orderNo, payTypeVersion: 'paypal_v2'})
  } catch (failure) {
    reportError(failure)
    if (!isRefusal(failure)) return 'lost'
    // PayPal accepts an approval only once. After a lost response, a refusal may therefore mean that the first request
    // did arrive.
    if (!isResend) outcome = 'refused'
  }
  await updatePendingPayment(orderNo, () => ({stage: 'told'}))
  return outcome
}

/** Stores the approval before sending it, because the app may be closed before the server responds. */
async function storeAndSendApproval(order: Order, approval: PaypalApproval): Promise<ApprovalOutcome> {
  const before = await updatePendingPayment(order.orderNo, ({stage}) =>
    stage === 'givenUp' ? undefined : {stage: 'approved', approval},
  )
  if (before?.stage === 'givenUp') return 'refused'
  return sendApproval(order, approval, before !== undefined && before.stage !== 'open')
}

/**
 * Confirms a PayPal approval, which charges the order. Each approval is sent only once, even if several pages ask for
 * it, unless the response was lost.
 */
export function confirmPaypalApproval(order: Order, approval: PaypalApproval): Promise<ApprovalOutcome> {
  const key = `${order.orderNo} ${approval.token}`
  const earlier = sentApprovals.get(key)
  const sending = earlier
    ? earlier.then(end => (end === 'lost' ? sendApproval(order, approval, true) : end))
    : storeAndSendApproval(order, approval)
  sentApprovals.set(key, sending)
  return sending
}
