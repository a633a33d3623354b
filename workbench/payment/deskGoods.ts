import {edition} from '@app/runtime/edition/edition'

export const deskGoods = [
  {goodsId: 'desk-month', title: 'Basic, 1 month', price: '$3.99', appleGoodsId: 'basic.month', isRenew: true},
  {goodsId: 'desk-year', title: 'Plus, 1 year', price: '$59.99', appleGoodsId: 'plus.year', isRenew: true},
  {
    goodsId: 'desk-quarter',
    title: 'Basic, 3 months',
    price: '$10.00',
    appleGoodsId: 'basic.quarter',
    isRenew: false,
  },
]
export type DeskGoods = (typeof deskGoods)[number]

/** Button labels of the payment methods, by `payAppId`. */
export function getPaymentMethods(): Record<string, string> {
  if (edition.region === 'mainland') return {alipayApp: 'Alipay', wxpayApp: 'WeChat Pay'}
  if (edition.projectType === 'Kolvetra') return {'6': 'App Store', '2': 'Card'}
  return {'6': 'App Store', '2': 'Card', '1': 'PayPal', '4': 'MoMo'}
}
