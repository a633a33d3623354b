import type {PaymentConfig} from './types'

/**
 * Returns the page that opens after the payment. `extraProps` overrides the caller's own parameters, but not those of
 * the payment.
 */
export function getReturnTarget(
  {orderId, payAppId, returnRnInfo}: PaymentConfig,
  extraProps?: Record<string, unknown>,
) {
  const {moduleKey, moduleName, props} = returnRnInfo ?? {}
  return {moduleKey, moduleName, props: {...props, ...extraProps, payOrderNo: orderId, payAppId}}
}
