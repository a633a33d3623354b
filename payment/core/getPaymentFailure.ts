import {toRecord} from '@app/runtime/parse/toRecord'
import {isRefusal} from '@app/runtime/request/isRefusal'
import type {PaymentError} from './types'

/** Reasons why a payment method can't be used, as adapters report and log them. */
export const APP_MISSING = 'not install App'
export const APP_STORE_UNAVAILABLE = 'app not support'

/** Why a payment failed. */
export type PaymentFailure =
  | 'missingApp' // The payment app isn't installed.
  | 'noAppStore' // The phone can't buy in the App Store.
  | 'unsupported' // The phone doesn't support the payment method for any other reason.
  | 'refused' // The server refused the payment.
  | 'declined' // The App Store declined the purchase.
  | 'notStarted' // The payment never reached its provider.

/** Returns why a payment failed, from the error with which `PaymentMiddleware` rejects. */
export function getPaymentFailure(failure: unknown): PaymentFailure {
  const {payment_step, payment_error, error_info, code} = (failure ?? {}) as Partial<PaymentError>
  if (error_info === APP_MISSING) return 'missingApp'
  if (error_info === APP_STORE_UNAVAILABLE) return 'noAppStore'
  if (payment_step === 'payment_check' || payment_error === 'payment_create_notSupprot') return 'unsupported'
  if (typeof code === 'number' || isRefusal(failure)) return 'refused'
  return toRecord(error_info)?.type === 'applePayNotice' ? 'declined' : 'notStarted'
}
