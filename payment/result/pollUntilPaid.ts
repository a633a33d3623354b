import {getPaymentRegion} from '../core/PaymentLibConfig'
import type {OrderReport, PaymentConfig} from '../core/types'
import {pollOrder} from './pollOrder'

/**
 * Polls the server once a second, up to the given number of times, until an order is paid. It needn't be delivered yet.
 */
export function pollUntilPaid(config: PaymentConfig, maxRequests: number): Promise<OrderReport> {
  const query = {
    environment: config.environment ?? getPaymentRegion(),
    projectType: config.projectInfo?.projectType,
    fields: {appleFlag: config.appleFlag},
  }
  return pollOrder(config.orderId, query, {maxRequests, until: 'paid'})
}
