import {savePaymentInfo} from '../core/lastPayment'
import {paymentError} from '../core/paymentError'
import {savePendingPayment} from '../core/pendingPayments'
import type {CreatedPayment, PaymentConfig, PaymentRequest} from '../core/types'
import {createPaymentAdapter} from '../providers/createPaymentAdapter'
import {createPayment, customerInfoMissing} from './createPayment'

interface Listener {
  beforeCreate(config: PaymentConfig): Promise<void>
  onCreated(payment: CreatedPayment): void
}

/** Takes an order through all steps up to its payment provider. No step is retried after a failure. */
export async function payOrder(request: PaymentRequest, {beforeCreate, onCreated}: Listener): Promise<unknown> {
  const {config, orderInfo} = request
  // Choose the adapter first, as `beforeCreate` gets the same `config` and may change it.
  const adapter = request.paymentAdapter ?? createPaymentAdapter(config.payAppId)
  await beforeCreate(config)
  if (!adapter) throw paymentError(config, 'payment_create', 'payment_create_notSupprot')

  const verdict = await adapter.valid(config, orderInfo)
  if (!verdict.check)
    throw paymentError(config, 'payment_check', 'payment_check_notSupport', {error_info: verdict.message})

  let payment: CreatedPayment | typeof customerInfoMissing
  try {
    // Pass on the caller's request unchanged, because the buyer's form runs the same request again.
    payment = await createPayment(request)
  } catch (reason) {
    throw paymentError(config, 'payment_create', 'payment_create_createError', getRefusalDetails(reason))
  }
  if (payment === customerInfoMissing) return undefined
  onCreated(payment)

  // Store the payment before the provider can charge the user, so that it is found even if this screen closes.
  await Promise.all([savePaymentInfo({config, orderInfo}), savePendingPayment(config, orderInfo)])

  try {
    return await adapter.openPay(config, orderInfo, payment)
  } catch (reason) {
    if (isPaymentError(reason)) throw reason
    throw paymentError(config, 'payment_sdk', 'payment_sdk_payError', {error_info: reason})
  }
}

/** Returns the fields that a failure adds to the payment's error, including those of the server's response, if any. */
function getRefusalDetails(reason: unknown): Record<string, unknown> {
  if (typeof reason !== 'object' || reason === null) return {error_info: reason}
  const response = reason as {code?: unknown}
  return {error_info: reason, error_code: response.code, ...response}
}

/** Whether the adapter has already described its failure. */
const isPaymentError = (reason: unknown): boolean =>
  typeof reason === 'object' && reason !== null && 'payment_step' in reason
