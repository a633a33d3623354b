const providers = {
  alipayApp: 'alipay',
  alipayapp: 'alipay',
  wxpayApp: 'wechat',
  wxpayapp: 'wechat',
  applepay: 'apple',
  '6': 'apple',
  '2': 'stripe',
  '1': 'paypal',
  '4': 'momo',
} as const
export type Provider = (typeof providers)[keyof typeof providers]

/** Returns the provider for a payment code. The code must be a string, so the number 6 matches none. */
export const getPaymentProvider = (code: unknown): Provider | undefined =>
  typeof code === 'string' && Object.hasOwn(providers, code) ? providers[code as keyof typeof providers] : undefined

export const validAliPay = (code: unknown) => getPaymentProvider(code) === 'alipay'
export const validWxPay = (code: unknown) => getPaymentProvider(code) === 'wechat'
export const validApplePay = (code: unknown) => getPaymentProvider(code) === 'apple'
export const validStripePay = (code: unknown) => getPaymentProvider(code) === 'stripe'
export const validPaypalPay = (code: unknown) => getPaymentProvider(code) === 'paypal'
export const validMomoPay = (code: unknown) => getPaymentProvider(code) === 'momo'
