import {paymentApi} from '../core/paymentApi'
import type {Environment, PayResult, ProjectType} from '../core/types'
import {pollOrder} from './pollOrder'

interface PayQuestion {
  orderId: string
  /** How many questions follow the first one. */
  allCount?: number
  /** How many of them are spent. */
  count?: number
  projectType?: ProjectType
  /** The mainland, unless told: what the library is set to does not count here. */
  environment?: Environment
  appleFlag?: unknown
  /** A paid order is enough, even when it is not delivered yet. */
  untilPaid?: boolean
  /** Any answer is enough. */
  untilHeard?: boolean
  /** Goes to the server as it is. */
  [field: string]: unknown
}

function methodOf(environment: Environment, projectType: ProjectType) {
  if (environment === 'mainland') return paymentApi.getOrderDetail
  return projectType === 'Kolvetra' ? paymentApi.getPayResultForKolvetra : paymentApi.getPayResult
}

/** Asks whether an order is paid and delivered, once a second. Never rejects; look at `result` before `status`. */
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
