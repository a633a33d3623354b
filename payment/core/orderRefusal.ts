import {recordOf} from '@app/runtime/read/recordOf'

const refusals = {
  13403: 'unfinished',
  13404: 'unfinished',
  13551: 'subscribed',
  13405: 'expired',
  13409: 'checkPayment',
  13408: 'alreadyPaid',
  13529: 'renewing',
  13503: 'trialRunning',
  12101: 'tooOften',
} as const
export type OrderRefusal = (typeof refusals)[keyof typeof refusals] | 'failed'

/**
 * Returns the reason for a refused order or payment from the server's code. A code sent as a string counts as unknown.
 */
export const orderRefusal = (code: unknown): OrderRefusal =>
  typeof code === 'number' && Object.hasOwn(refusals, code) ? refusals[code as keyof typeof refusals] : 'failed'

interface RefusedOrder {
  orderNo?: string
  strategyId?: string
}

/** Returns the order and the plan that a refusal names, either at the top level of the response or in its `data`. */
export function refusedOrder(answer: unknown): RefusedOrder {
  const top = recordOf(answer)
  const inside = recordOf(top?.data)
  const read = (name: keyof RefusedOrder) => {
    const value = top?.[name] || inside?.[name]
    return value ? String(value) : undefined
  }
  return {orderNo: read('orderNo'), strategyId: read('strategyId')}
}
