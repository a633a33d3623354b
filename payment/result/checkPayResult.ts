import {paymentApi} from '../core/paymentApi'
import type {Environment, PayResult, ProjectType} from '../core/types'
import {pollOrder} from './pollOrder'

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

function getResultMethod(environment: Environment, projectType: ProjectType) {
  if (environment === 'mainland') return paymentApi.getOrderDetail
  return projectType === 'Kolvetra' ? paymentApi.getPayResultForKolvetra : paymentApi.getPayResult
}

/**
 * Polls the server once a second for the outcome of an order. Never rejects. If `result` is missing, the outcome is
 * unknown, whatever `status` says.
 */
export function checkPayResult({
  orderId,
  allCount = 3,
  count = 0,
  projectType = 'Base',
  environment = 'mainland',
  appleFlag,
  untilPaid,
  untilResponse,
  ...more
}: PayResultOptions): Promise<PayResult> {
  const askServer = getResultMethod(environment, projectType)
  return pollOrder(orderId, {
    ask: order => askServer({orderId: order, orderNo: order, appleFlag, ...more}),
    mainland: environment === 'mainland',
    tries: allCount - count + 1,
    triesAfterMove: allCount,
    pauseOnMove: 1000,
    untilPaid,
    untilResponse,
  })
}
