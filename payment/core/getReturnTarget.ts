import type {PaymentConfig} from './types'

/**
 * Returns the page that opens after the payment. `more` overrides the caller's own parameters, but not those of the
 * payment.
 */
export function getReturnTarget({orderId, payAppId, returnRnInfo}: PaymentConfig, more?: Record<string, unknown>) {
  const {moduleKey, moduleName, props} = returnRnInfo ?? {}
  return {moduleKey, moduleName, props: {...props, ...more, payOrderNo: orderId, payAppId}}
}
