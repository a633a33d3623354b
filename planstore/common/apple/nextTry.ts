/** One attempt in polling an order, with the orders that redirected to it. */
export interface Try {
  orderNo: string
  count: number
  followed: string[]
}
export interface PayAnswer {
  checkStatus?: unknown
  shipStatus?: unknown
  redirect?: unknown
  newOrderNo?: unknown
}

const TRIES = 8
const isOne = (value: unknown) => Number(value) === 1

/**
 * Decides what to do after a response. The first order only counts as shipped on its last attempt, because a new order
 * may replace it until then.
 */
export function nextTry(now: Try, answer: PayAnswer | null | undefined): Try | 'success' | 'unship' | 'fail' {
  const {redirect, newOrderNo, checkStatus, shipStatus} = answer ?? {}
  const followed = [...now.followed, now.orderNo]
  const next = newOrderNo ? String(newOrderNo) : ''
  // Two orders may redirect to each other, so don't follow one twice.
  if (isOne(redirect) && next && !followed.includes(next)) return {orderNo: next, count: 1, followed}
  const isLast = now.count >= TRIES
  if (isOne(shipStatus) && (isLast || now.followed.length > 0)) return 'success'
  if (isLast) return isOne(checkStatus) ? 'unship' : 'fail'
  return {...now, count: now.count + 1}
}
