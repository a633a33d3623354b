import {payRegion} from '../core/PaymentLibConfig'
import type {PaymentConfig, PayResult} from '../core/types'
import {checkPayResult} from './checkPayResult'

/** What the server says of an order that the App Store has: paid is enough. Once a second, as often as told. */
export const watchPurchase = (config: PaymentConfig, questions: number): Promise<PayResult> =>
  checkPayResult({
    orderId: config.orderId,
    environment: config.environment ?? payRegion(),
    projectType: config.projectInfo?.projectType,
    appleFlag: config.appleFlag,
    allCount: questions - 1,
    untilPaid: true,
  })

/** Whether money was taken for it, as far as the server has said. */
export const isPaid = ({status, result}: PayResult): boolean => result !== undefined && status !== 'fail'
