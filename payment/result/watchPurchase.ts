import {payRegion} from '../core/PaymentLibConfig'
import type {PaymentConfig, PayResult} from '../core/types'
import {checkPayResult} from './checkPayResult'

/** Polls the server once a second until an order is paid, at most `questions` times. It needn't be delivered yet. */
export const watchPurchase = (config: PaymentConfig, questions: number): Promise<PayResult> =>
  checkPayResult({
    orderId: config.orderId,
    environment: config.environment ?? payRegion(),
    projectType: config.projectInfo?.projectType,
    appleFlag: config.appleFlag,
    allCount: questions - 1,
    untilPaid: true,
  })

/** Whether the user was charged, as far as the server has reported. */
export const isPaid = ({status, result}: PayResult): boolean => result !== undefined && status !== 'fail'
