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
export async function confirmPayment(page: PayResultScreenParams): Promise<PaymentConfirmation> {
  const {payAppId, operateNo} = page
  const isAppStore = validApplePay(payAppId)
  const {status, orderNo, answer} = await resolvePaymentOutcome(page, {
    environment: 'oversea',
    projectType,
    // `operateNo` is the changed plan's order, so only plan changes have it.
    fields: isAppStore ? {appleFlag: protectModuleConfig.appleFlag, operateId: operateNo || undefined} : undefined,
  })
  const isDowngrade = isAppStore && status === 'unship' && answer?.orderCheckType === 'downgrade'
  return {status: isDowngrade ? 'downgrade' : status, orderNo}
}
