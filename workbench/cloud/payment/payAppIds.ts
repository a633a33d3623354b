/** Codes of the payment providers. */
export const payAppIds = {
  appStore: '6',
  card: '2',
  paypal: '1',
  momo: '4',
  alipay: 'alipayApp',
  wechat: 'wxpayApp',
} as const
