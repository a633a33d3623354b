import {toText} from '../household/lookup'
import {ORIGIN_PLACEHOLDER} from '../originPlaceholder'
import type {Fields} from '../types'
import type {Order} from './createLedger'
import {payAppIds} from './payAppIds'

/** Returns the data that a payment provider needs to charge an order. */
export function buildPaymentData(
  {orderNo, payAppId, cents, goodsId, renews}: Order,
  {returnUrl, cancelUrl}: Fields,
): Fields {
  const links = new URLSearchParams({orderNo, returnUrl: toText(returnUrl), cancelUrl: toText(cancelUrl)})
  const signed = `out_trade_no=${orderNo}&total_amount=${(cents / 100).toFixed(2)}`
  if (payAppId === payAppIds.paypal) return {html: `${ORIGIN_PLACEHOLDER}/pages/paypal?${links}&renews=${renews}`}
  if (payAppId === payAppIds.momo) return {html: `momo://pay?${links}`}
  if (/^alipayapp$/i.test(payAppId)) {
    const isPaidByLink = renews && goodsId === 'desk-year'
    if (isPaidByLink) return {html: `alipays://contract?${links}`, aliSignType: 'web'}
    return {html: signed, aliSignType: 'alipayApp'}
  }
  if (/^wxpayapp$/i.test(payAppId)) {
    if (!renews) return {html: signed}
    const isSignedInMiniProgram = goodsId === 'desk-year'
    const contract = isSignedInMiniProgram
      ? {miniprogramUsername: 'gh_workbench', miniprogramPath: `pages/contract?orderNo=${orderNo}`}
      : {preEntrustWebId: orderNo}
    return {html: JSON.stringify(contract)}
  }
  return {html: ''}
}
