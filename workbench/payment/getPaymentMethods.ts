import {edition} from '@app/runtime/edition/edition'

/** Button labels of the payment methods, by `payAppId`. */
export function getPaymentMethods(): Record<string, string> {
  if (edition.region === 'mainland') return {alipayApp: 'Alipay', wxpayApp: 'WeChat Pay'}
  if (edition.projectType === 'Kolvetra') return {'6': 'App Store', '2': 'Card'}
  return {'6': 'App Store', '2': 'Card', '1': 'PayPal', '4': 'MoMo'}
}
