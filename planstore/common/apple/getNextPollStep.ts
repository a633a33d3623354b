/** One attempt in polling an order. */
export interface PollAttempt {
  orderNo: string
  /** Number of the attempt for this order. The first is 1. */
  count: number
  /** Earlier orders, each replaced by the next one. */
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
  const nextOrderNo = newOrderNo ? String(newOrderNo) : ''
  // Two orders may redirect to each other, so don't follow one twice.
  const isReplaced = isOne(redirect) && nextOrderNo !== '' && !followed.includes(nextOrderNo)
  if (isReplaced) return {orderNo: nextOrderNo, count: 1, followed}

  const isLastAttempt = attempt.count >= MAX_ATTEMPTS
  const isFirstOrder = attempt.followed.length === 0
  const canStillBeReplaced = isFirstOrder && !isLastAttempt
  if (isOne(shipStatus) && !canStillBeReplaced) return 'success'
  if (!isLastAttempt) return {...attempt, count: attempt.count + 1}
  return isOne(checkStatus) ? 'unship' : 'fail'
}
