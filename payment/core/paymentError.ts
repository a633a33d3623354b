import {plugin} from './plugin'
import type {PaymentConfig, PaymentError, PaymentStep} from './types'

/** The record of a payment step that failed. `more` wins over our own fields. */
export const paymentError = (
  config: Partial<Pick<PaymentConfig, 'payAppId' | 'errorTrackInfo'>>,
  payment_step: PaymentStep,
  payment_error: string,
  more: Record<string, unknown> = {},
): PaymentError => ({
  payment_step,
  payment_error,
  v_screen_name: config.errorTrackInfo?.v_screen_name,
  rn_version: plugin().version,
  error_payType: config.payAppId,
  ...more,
})
