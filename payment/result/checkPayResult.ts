import type {Environment, PayStatusAnswer, ProjectType} from '../core/types'
import {type PollLimits, pollOrder} from './pollOrder'

interface PayResultOptions {
  orderId: string
  /** Maximum number of retries after the first request. */
  allCount?: number
  /** Number of retries already made. */
  count?: number
  projectType?: ProjectType
  /** Defaults to 'mainland', regardless of the environment in `PaymentLibConfig`. */
  environment?: Environment
  appleFlag?: unknown
  /** Whether to stop once the order is paid, even if it isn't delivered yet. */
  untilPaid?: boolean
  /** Whether to stop at the first response, unless it names a new order. */
  untilResponse?: boolean
  /** All other fields are sent to the server unchanged. */
  [field: string]: unknown
}

interface PayResult {
  /** "unship" with a `result` means paid, but not delivered yet. */
  status: 'success' | 'unship' | 'fail'
  /** Order that was checked last. The server may have moved the payment to another one. */
  orderNo: string
  /** Undefined if the last request failed, so that the outcome is unknown. */
  result?: PayStatusAnswer
}

/**
 * Polls the server once a second for the outcome of an order. Never rejects. If `result` is missing, the outcome is
 * unknown, whatever `status` says. Code in this project calls `pollOrder` instead.
 */
export async function checkPayResult({
  orderId,
  allCount = 3,
  count = 0,
  projectType = 'Base',
  environment = 'mainland',
  appleFlag,
  untilPaid,
  untilResponse,
  ...otherFields
}: PayResultOptions): Promise<PayResult> {
  let until: PollLimits['until'] = 'delivered'
  if (untilPaid) until = 'paid'
  if (untilResponse) until = 'answered'
  const {status, orderNo, answer} = await pollOrder(
    orderId,
    {environment, projectType, fields: {appleFlag, ...otherFields}},
    {maxRequests: allCount - count + 1, maxRequestsAfterMove: allCount, until},
  )
  if (status === 'refused') return {status: 'fail', orderNo}
  if (status === 'unknown') return {status: 'unship', orderNo}
  return {status, orderNo, result: answer}
}
