import type {PaymentConfig} from './types'

/** The page that the user lands on after paying. `more` stands between the caller's own parameters and those of the payment. */
export function returnTarget({orderId, payAppId, returnRnInfo}: PaymentConfig, more?: Record<string, unknown>) {
  const {moduleKey, moduleName, props} = returnRnInfo ?? {}
  return {moduleKey, moduleName, props: {...props, ...more, payOrderNo: orderId, payAppId}}
}
