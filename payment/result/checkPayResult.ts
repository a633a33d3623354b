import {paymentApi} from '../core/paymentApi'
import type {Environment, PayResult, ProjectType} from '../core/types'
import {pollOrder} from './pollOrder'

interface PayQuestion {
  orderId: string
  /** Number of further requests after the first one. */
  allCount?: number
  /** How many of the further requests have already been made. */
  count?: number
  projectType?: ProjectType
  /** Defaults to 'mainland', regardless of the environment in `PaymentLibConfig`. */
  environment?: Environment
  appleFlag?: unknown
  /** Whether to stop once the order is paid, even if it isn't delivered yet. */
  untilPaid?: boolean
  /** Whether to stop at the first response, whatever it says. */
  untilHeard?: boolean
  /** Sent to the server unchanged. */
  [field: string]: unknown
}

function methodOf(environment: Environment, projectType: ProjectType) {
  if (environment === 'mainland') return paymentApi.getOrderDetail
  return projectType === 'Kolvetra' ? paymentApi.getPayResultForKolvetra : paymentApi.getPayResult
}

/**
 * Asks the server once a second whether an order is paid and delivered. Never rejects: if `result` is missing, the
 * outcome is unknown, whatever `status` says.
 */
export function checkPayResult({
  orderId,
  allCount = 3,
  count = 0,
  projectType = 'Base',
  environment = 'mainland',
  appleFlag,
  untilPaid,
  untilHeard,
  ...more
}: PayQuestion): Promise<PayResult> {
  const askServer = methodOf(environment, projectType)
  return pollOrder(orderId, {
    ask: order => askServer({orderId: order, orderNo: order, appleFlag, ...more}),
    mainland: environment === 'mainland',
    tries: allCount - count + 1,
    triesAfterMove: allCount,
    pauseOnMove: 1000,
    untilPaid,
    untilHeard,
  })
}
