import {paymentApi} from '@app/payment/core/paymentApi'
import {delay} from '@app/runtime/utils/timing'
import {getNextPollStep, type PollAttempt} from './getNextPollStep'

const POLL_INTERVAL_MS = 1000

/**
 * Polls for the order that a subscription belongs to after a change in the App Store, and returns its number. Rejects
 * if that order isn't delivered.
 */
export async function getNewOrderResult({orderNo, appleFlag}: {orderNo: string; appleFlag: 0 | 1}): Promise<string> {
  let attempt: PollAttempt = {orderNo, count: 1, followed: []}
  for (;;) {
    const response = await paymentApi.getPayResult({orderNo: attempt.orderNo, appleFlag})
    const next = getNextPollStep(attempt, response)
    if (next === 'success') return attempt.orderNo
    if (next === 'unship' || next === 'fail') throw new Error(`Order not delivered: ${next}`)
    const isSameOrder = next.orderNo === attempt.orderNo
    if (isSameOrder) await delay(POLL_INTERVAL_MS)
    attempt = next
  }
}
