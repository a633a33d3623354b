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

/**
 * Confirms a PayPal approval, which charges the order. Each approval is sent only once, even if several pages ask for
 * it, unless the response was lost.
 */
export function confirmPaypalApproval(order: Order, approval: PaypalApproval): Promise<ApprovalOutcome> {
  const key = `${order.orderNo} ${approval.token}`
  const earlier = sentApprovals.get(key)
  const sending = earlier ? resendIfLost(earlier, order, approval) : storeAndSendApproval(order, approval)
  sentApprovals.set(key, sending)
  return sending
}

async function resendIfLost(
  earlier: Promise<ApprovalOutcome>,
  order: Order,
  approval: PaypalApproval,
): Promise<ApprovalOutcome> {
  const outcome = await earlier
  return outcome === 'lost' ? sendApproval(order, approval, {mayHaveArrived: true}) : outcome
}

/** Stores the approval before sending it, because the app may be closed before the server responds. */
async function storeAndSendApproval(order: Order, approval: PaypalApproval): Promise<ApprovalOutcome> {
  const previous = await updatePendingPayment(order.orderNo, ({stage}) =>
    stage === 'givenUp' ? undefined : {stage: 'approved', approval},
  )
  if (previous?.stage === 'givenUp') return 'refused'
  // An earlier run of the app may have sent it.
  const mayHaveArrived = previous !== undefined && previous.stage !== 'open'
  return sendApproval(order, approval, {mayHaveArrived})
}

async function sendApproval(
  {orderNo, payAppId}: Order,
  approval: PaypalApproval,
  {mayHaveArrived}: {mayHaveArrived: boolean},
): Promise<ApprovalOutcome> {
  let outcome: ApprovalOutcome = 'arrived'
  try {
    await paymentApi.confirmPaypal({...approval, payAppId, orderNo, payTypeVersion: 'paypal_v2'})
  } catch (failure) {
    reportError(failure)
    if (!isRefusal(failure)) return 'lost'
    // PayPal accepts an approval only once, so a refusal may also mean that an earlier request has arrived.
    if (!mayHaveArrived) outcome = 'refused'
  }
  // The result page that asked for the confirmation now tells the user the outcome, even if it is a refusal.
  await updatePendingPayment(orderNo, () => ({stage: 'told'}))
  return outcome
}
