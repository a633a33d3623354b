import {validApplePay} from '@app/payment/core/paymentProviders'
import {type PaymentOutcome, resolvePaymentOutcome} from '@app/payment/result/resolvePaymentOutcome'
import {protectModuleConfig} from '../core/settings/config'
import {projectType} from '../core/settings/editionSwitches'
import type {PayResultScreenParams} from './parsePayResultParams'

export interface PaymentConfirmation {
  status: PaymentOutcome['status'] | 'downgrade'
  /** Current order number, which may differ from the original one. */
  orderNo: string
}

/** Asks the server whether an order is paid and delivered. Never rejects. */
export async function confirmPayment(payment: PayResultScreenParams): Promise<PaymentConfirmation> {
  const {payAppId, operateNo} = payment
  const isAppStore = validApplePay(payAppId)
  const {status, orderNo, answer} = await resolvePaymentOutcome(payment, {
    environment: 'oversea',
    projectType,
    // `operateNo` is the changed plan's order, so only plan changes have it.
    fields: isAppStore ? {appleFlag: protectModuleConfig.appleFlag, operateId: operateNo || undefined} : undefined,
  })
  // The App Store only starts a cheaper plan with the next period, so its order isn't delivered yet.
  const isDowngrade = isAppStore && status === 'unship' && answer?.orderCheckType === 'downgrade'
  return {status: isDowngrade ? 'downgrade' : status, orderNo}
}
