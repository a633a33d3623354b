/** One attempt in polling an order, with the orders that redirected to it. */
export interface PollAttempt {
  orderNo: string
  count: number
  followed: string[]
}
export interface PayResultResponse {
  checkStatus?: unknown
  shipStatus?: unknown
  redirect?: unknown
  newOrderNo?: unknown
}

const MAX_ATTEMPTS = 8
const isOne = (value: unknown) => Number(value) === 1

/**
 * Returns the next attempt or the final result. The first order only counts as shipped on its last attempt, because a
 * new order may replace it until then.
 */
export function getNextPollStep(
  attempt: PollAttempt,
  answer: PayResultResponse | null | undefined,
): PollAttempt | 'success' | 'unship' | 'fail' {
  const {redirect, newOrderNo, checkStatus, shipStatus} = answer ?? {}
  const followed = [...attempt.followed, attempt.orderNo]
  const next = newOrderNo ? String(newOrderNo) : ''
  // Two orders may redirect to each other, so don't follow one twice.
  if (isOne(redirect) && next && !followed.includes(next)) return {orderNo: next, count: 1, followed}
  const isLast = attempt.count >= MAX_ATTEMPTS
  if (isOne(shipStatus) && (isLast || attempt.followed.length > 0)) return 'success'
  if (isLast) return isOne(checkStatus) ? 'unship' : 'fail'
  return {...attempt, count: attempt.count + 1}
}
