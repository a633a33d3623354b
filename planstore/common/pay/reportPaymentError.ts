import {paymentError} from '@app/payment/core/paymentError'
import type {PaymentStep} from '@app/payment/core/types'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {buildInfo} from '../../core/settings/buildInfo'

/** Writes an error of a payment step to the error log. */
export function reportPaymentError(v_screen_name: string, step: PaymentStep, error: string, more?: object): void {
  const {name: moduleName, version} = buildInfo
  void sendErrorLog({
    error_module_rn: moduleName,
    error_message: JSON.stringify(paymentError({errorTrackInfo: {v_screen_name}}, step, error, {...more})),
    rn_info: {version, moduleName},
  })
}
