import {getPaymentProvider, type Provider} from '../core/paymentProviders'
import type {PaymentAdapter} from '../core/types'
import {AliPayPaymentAdapter} from './AliPayPaymentAdapter'
import {ApplePaymentAdapter} from './ApplePaymentAdapter'
import {MomoPaymentAdapter} from './MomoPaymentAdapter'
import {PaypalPaymentAdapter} from './PaypalPaymentAdapter'
import {StripePaymentAdapter} from './StripePaymentAdapter'
import {WechatPaymentAdapter} from './WechatPaymentAdapter'

const adapters: Record<Provider, () => PaymentAdapter> = {
  alipay: () => new AliPayPaymentAdapter(),
  wechat: () => new WechatPaymentAdapter(),
  apple: () => new ApplePaymentAdapter(),
  stripe: () => new StripePaymentAdapter(),
  paypal: () => new PaypalPaymentAdapter(),
  momo: () => new MomoPaymentAdapter(),
}

export function createPaymentAdapter(payAppId: string): PaymentAdapter | undefined {
  const provider = getPaymentProvider(payAppId)
  return provider && adapters[provider]()
}
