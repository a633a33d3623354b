export type Provider = 'alipay' | 'wechat' | 'apple' | 'stripe' | 'paypal' | 'momo'

/** Providers by payment code. Codes are always strings, so the number 6 matches none. */
const providers = new Map<unknown, Provider>([
  ['alipayApp', 'alipay'],
  ['alipayapp', 'alipay'],
  ['wxpayApp', 'wechat'],
  ['wxpayapp', 'wechat'],
  ['applepay', 'apple'],
  ['6', 'apple'],
  ['2', 'stripe'],
  ['1', 'paypal'],
  ['4', 'momo'],
])

export const getPaymentProvider = (code: unknown): Provider | undefined => providers.get(code)

export const validAliPay = (code: unknown) => getPaymentProvider(code) === 'alipay'
export const validWxPay = (code: unknown) => getPaymentProvider(code) === 'wechat'
export const validApplePay = (code: unknown) => getPaymentProvider(code) === 'apple'
export const validStripePay = (code: unknown) => getPaymentProvider(code) === 'stripe'
export const validPaypalPay = (code: unknown) => getPaymentProvider(code) === 'paypal'
export const validMomoPay = (code: unknown) => getPaymentProvider(code) === 'momo'
