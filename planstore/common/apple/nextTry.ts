/** Who is asked, for the how manieth time, and which orders were followed before. */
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

/** What one answer means. The first order only counts as shipped at its last try: until then a new one may take its place. */
export function nextTry(now: Try, answer: PayAnswer | null | undefined): Try | 'success' | 'unship' | 'fail' {
  const {redirect, newOrderNo, checkStatus, shipStatus} = answer ?? {}
  const followed = [...now.followed, now.orderNo]
  const next = newOrderNo ? String(newOrderNo) : ''
  // Two orders may name each other.
  if (isOne(redirect) && next && !followed.includes(next)) return {orderNo: next, count: 1, followed}
  const isLast = now.count >= TRIES
  if (isOne(shipStatus) && (isLast || now.followed.length > 0)) return 'success'
  if (isLast) return isOne(checkStatus) ? 'unship' : 'fail'
  return {...now, count: now.count + 1}
}
