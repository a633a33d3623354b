import {paymentApi} from '@app/payment/core/paymentApi'
import {getNextPollStep, type PayResultResponse, type PollAttempt} from './getNextPollStep'

const POLL_INTERVAL_MS = 1000

/**
 * Polls for the order that a subscription belongs to after a change in the App Store, and returns its number. Rejects
 * if that order isn't delivered.
 */
export async function getNewOrderResult({orderNo, appleFlag}: {orderNo: string; appleFlag: 0 | 1}): Promise<string> {
  let attempt: PollAttempt = {orderNo, count: 1, followed: []}
  for (;;) {
    const next = getNextPollStep(
      attempt,
      (await paymentApi.getPayResult({orderNo: attempt.orderNo, appleFlag})) as PayResultResponse,
    )
    if (next === 'success') return attempt.orderNo
    if (typeof next === 'string') throw new Error(`Order not delivered: ${next}`)
    if (next.orderNo === attempt.orderNo) await new Promise(resolve => setTimeout(resolve, POLL_INTERVAL_MS))
    attempt = next
  }
}
