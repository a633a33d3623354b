import {isRefusal} from '@app/runtime/request/isRefusal'

/** What to do after a failed payment. */
export type FailureReaction =
  /** The payment engine has already told the user why. */
  | 'silence'
  /** The server refused the payment, or this phone doesn't support the payment method. */
  | 'explain'
  /** The App Store declined the purchase. */
  | 'denied'
  /** The payment never reached its provider. */
  | 'retry'

const errorsShownByEngine: readonly unknown[] = ['not install App', 'app not support']

export function getFailureReaction(failure: unknown): FailureReaction {
  const {payment_step, payment_error, error_info, code} = Object(failure)
  if (errorsShownByEngine.includes(error_info)) return 'silence'
  if (payment_step === 'payment_check' || payment_error === 'payment_create_notSupprot') return 'explain'
  if (typeof code === 'number' || isRefusal(failure)) return 'explain'
  return Object(error_info).type === 'applePayNotice' ? 'denied' : 'retry'
}
