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

/** Returns the provider for a payment code. Only the exact string counts: the number 6 matches none. */
export const providerOf = (code: unknown): Provider | undefined =>
  typeof code === 'string' && Object.hasOwn(providers, code) ? providers[code as keyof typeof providers] : undefined

export const validAliPay = (code: unknown) => providerOf(code) === 'alipay'
export const validWxPay = (code: unknown) => providerOf(code) === 'wechat'
export const validApplePay = (code: unknown) => providerOf(code) === 'apple'
export const validStripePay = (code: unknown) => providerOf(code) === 'stripe'
export const validPaypalPay = (code: unknown) => providerOf(code) === 'paypal'
export const validMomoPay = (code: unknown) => providerOf(code) === 'momo'
