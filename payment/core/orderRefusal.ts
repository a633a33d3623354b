import {toRecord} from '@app/runtime/parse/toRecord'

export type RefusalReason =
  | 'unfinished'
  | 'subscribed'
  | 'expired'
  | 'checkPayment'
  | 'alreadyPaid'
  | 'renewing'
  | 'trialRunning'
  | 'tooOften'
  | 'failed'

/** Error codes of refusals that some callers handle themselves. */
export const RefusalCode = {Unfinished: 13404, Expired: 13405, TrialRunning: 13503, Subscribed: 13551} as const

const reasons = new Map<unknown, RefusalReason>([
  [13403, 'unfinished'],
  [RefusalCode.Unfinished, 'unfinished'],
  [RefusalCode.Subscribed, 'subscribed'],
  [RefusalCode.Expired, 'expired'],
  [13409, 'checkPayment'],
  [13408, 'alreadyPaid'],
  [13529, 'renewing'],
  [RefusalCode.TrialRunning, 'trialRunning'],
  [12101, 'tooOften'],
])

/** Returns why the server refused an order or a payment. Unknown codes and codes sent as strings give "failed". */
export const getRefusalReason = (code: unknown): RefusalReason => reasons.get(code) ?? 'failed'

interface RefusedOrder {
  orderNo?: string
  strategyId?: string
}

/** Returns the order and the plan that a refusal names, either at the top level of the response or in its `data`. */
export function parseRefusedOrder(answer: unknown): RefusedOrder {
  const response = toRecord(answer)
  const data = toRecord(response?.data)
  function getId(name: keyof RefusedOrder): string | undefined {
    const id = response?.[name] || data?.[name]
    return id ? String(id) : undefined
  }
  return {orderNo: getId('orderNo'), strategyId: getId('strategyId')}
}
