import {isRefusal} from '@app/runtime/request/isRefusal'

/** What a payment that ended with a failure calls for: only the server and the stores can say that nothing was paid. */
export type AfterFailure =
  /** The payment engine has told the user. */
  | 'silence'
  /** The server refused it, or this phone can't pay so. */
  | 'explain'
  /** The App Store said no. */
  | 'denied'
  /** It never got to its provider. */
  | 'retry'

const toldByEngine: readonly unknown[] = ['not install App', 'app not support']

export function afterFailure(failure: unknown): AfterFailure {
  const {payment_step, payment_error, error_info, code} = Object(failure)
  if (toldByEngine.includes(error_info)) return 'silence'
  if (payment_step === 'payment_check' || payment_error === 'payment_create_notSupprot') return 'explain'
  if (typeof code === 'number' || isRefusal(failure)) return 'explain'
  return Object(error_info).type === 'applePayNotice' ? 'denied' : 'retry'
}
