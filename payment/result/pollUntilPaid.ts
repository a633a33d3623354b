import {getPaymentRegion} from '../core/PaymentLibConfig'
import type {PaymentConfig, PayResult} from '../core/types'
import {checkPayResult} from './checkPayResult'

/**
 * Polls the server once a second, up to the given number of times, until an order is paid. It needn't be delivered yet.
 */
export const pollUntilPaid = (config: PaymentConfig, maxRequests: number): Promise<PayResult> =>
  checkPayResult({
    orderId: config.orderId,
    environment: config.environment ?? getPaymentRegion(),
    projectType: config.projectInfo?.projectType,
    appleFlag: config.appleFlag,
    allCount: maxRequests - 1,
    untilPaid: true,
  })

/** Whether the user was charged, as far as the server has reported. */
export const isPaid = ({status, result}: PayResult): boolean => result !== undefined && status !== 'fail'
