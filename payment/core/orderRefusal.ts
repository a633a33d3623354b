import {toRecord} from '@app/runtime/parse/toRecord'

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
export type RefusalReason = (typeof refusals)[keyof typeof refusals] | 'failed'

/** Returns why the server refused an order or a payment. Unknown codes and codes sent as strings give "failed". */
export const getRefusalReason = (code: unknown): RefusalReason =>
  typeof code === 'number' && Object.hasOwn(refusals, code) ? refusals[code as keyof typeof refusals] : 'failed'

interface RefusedOrder {
  orderNo?: string
  strategyId?: string
}

/** Returns the order and the plan that a refusal names, either at the top level of the response or in its `data`. */
export function parseRefusedOrder(answer: unknown): RefusedOrder {
  const top = toRecord(answer)
  const inside = toRecord(top?.data)
  const read = (name: keyof RefusedOrder) => {
    const value = top?.[name] || inside?.[name]
    return value ? String(value) : undefined
  }
  return {orderNo: read('orderNo'), strategyId: read('strategyId')}
}
