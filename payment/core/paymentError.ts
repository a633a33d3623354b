import {getRunningPlugin} from '@app/runtime/runningPlugin'
import type {PaymentConfig, PaymentError, PaymentStep} from './types'

/** Creates the error of a failed payment step. Fields in `more` override the default ones. */
export const paymentError = (
  config: Partial<Pick<PaymentConfig, 'payAppId' | 'errorTrackInfo'>>,
  payment_step: PaymentStep,
  payment_error: string,
  more: Record<string, unknown> = {},
): PaymentError => ({
  payment_step,
  payment_error,
  v_screen_name: config.errorTrackInfo?.v_screen_name,
  rn_version: getRunningPlugin().version,
  error_payType: config.payAppId,
  ...more,
})
