import {paymentApi} from '@app/payment/core/paymentApi'
import {nextTry, type PayAnswer, type Try} from './nextTry'

const PAUSE = 1000

/** Polls for the order that a subscription change in the App Store has created. Rejects if it isn't delivered. */
export async function getNewOrderResult({orderNo, appleFlag}: {orderNo: string; appleFlag: 0 | 1}): Promise<string> {
  let now: Try = {orderNo, count: 1, followed: []}
  for (;;) {
    const next = nextTry(now, (await paymentApi.getPayResult({orderNo: now.orderNo, appleFlag})) as PayAnswer)
    if (next === 'success') return now.orderNo
    if (typeof next === 'string') throw new Error(`The order was not delivered: ${next}`)
    if (next.orderNo === now.orderNo) await new Promise(resolve => setTimeout(resolve, PAUSE))
    now = next
  }
}
