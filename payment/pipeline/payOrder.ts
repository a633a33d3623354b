import {keepPayment} from '../core/keptPayments'
import {savePaymentInfo} from '../core/lastPayment'
import {paymentError} from '../core/paymentError'
import type {CreatedPayment, PaymentConfig, PaymentError, PaymentRequest} from '../core/types'
import {adapterFor} from '../providers/adapterFor'
import {createPayment, customerInfoMissing} from './createPayment'

interface Listener {
  beforeCreate(config: PaymentConfig): Promise<void>
  created(payment: CreatedPayment): void
}

const isPaymentError = (reason: unknown): reason is PaymentError => Boolean(Object(reason).payment_step)

/** Takes an order through all steps up to its payment provider. No step is retried after a failure. */
export async function payOrder(request: PaymentRequest, {beforeCreate, created}: Listener): Promise<unknown> {
  const {config, orderInfo} = request
  const adapter = request.paymentAdapter ?? adapterFor(config.payAppId)
  await beforeCreate(config)
  if (!adapter) throw paymentError(config, 'payment_create', 'payment_create_notSupprot')

  const verdict = await adapter.valid(config, orderInfo)
  if (!verdict.check)
    throw paymentError(config, 'payment_check', 'payment_check_notSupport', {error_info: verdict.message})

  // Pass on the caller's request unchanged, because the buyer's form runs the same request again.
  const payment = await createPayment(request).catch(reason => {
    const told = {error_info: reason, error_code: reason?.code, ...(typeof reason === 'object' && reason)}
    throw paymentError(config, 'payment_create', 'payment_create_createError', told)
  })
  if (payment === customerInfoMissing) return undefined
  created(payment)

  // From here on the provider may charge the user: store the payment, so that it is found even if this screen closes.
  await Promise.all([savePaymentInfo({config, orderInfo}), keepPayment(config, orderInfo)])

  try {
    return await adapter.openPay(config, orderInfo, payment)
  } catch (reason) {
    if (isPaymentError(reason)) throw reason
    throw paymentError(config, 'payment_sdk', 'payment_sdk_payError', {error_info: reason})
  }
}
