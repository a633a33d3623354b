import {paymentError} from '@app/payment/core/paymentError'
import type {PaymentStep} from '@app/payment/core/types'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {buildInfo} from '../../core/settings/buildInfo'

/** Writes an error of a payment step to the error log. */
export function reportPaymentError(screen: string, step: PaymentStep, error: string, details?: object): void {
  const {name: moduleName, version} = buildInfo
  const errorFields = paymentError({errorTrackInfo: {v_screen_name: screen}}, step, error, {...details})
  void sendErrorLog({
    error_module_rn: moduleName,
    error_message: JSON.stringify(errorFields),
    rn_info: {version, moduleName},
  })
}
