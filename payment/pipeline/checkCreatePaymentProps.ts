import type {PaymentEdition} from '../core/getPaymentEdition'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatePaymentRequest, PaymentRequest} from '../core/types'

const isString = (value: unknown) => typeof value === 'string'
const isNonEmptyString = (value: unknown) => isString(value) && value !== ''
const isOptionalBoolean = (value: unknown) => value === undefined || typeof value === 'boolean'

// Payment codes of the international editions.
const APP_STORE = '6'
const CARD = '2'
const PAYPAL = '1'
const MOMO = '4'

function isMainlandRequest({orderId, payAppId, returnUrl, aliNewSign}: CreatePaymentRequest): boolean {
  return (
    isNonEmptyString(orderId) &&
    ['wxpayApp', 'alipayApp', 'applepay'].includes(payAppId) &&
    isNonEmptyString(returnUrl) &&
    typeof aliNewSign === 'boolean'
  )
}

function isPartnerRequest({orderNo, payAppId, cancelUrl, appleFlag, needEncode}: CreatePaymentRequest): boolean {
  return (
    isNonEmptyString(orderNo) &&
    [APP_STORE, CARD].includes(payAppId) &&
    isString(cancelUrl) &&
    [undefined, 0, 1].includes(appleFlag) &&
    isOptionalBoolean(needEncode)
  )
}

function isRequestOfOthers({orderNo, payAppId, returnUrl, needEncode, authorityList}: CreatePaymentRequest): boolean {
  return (
    isNonEmptyString(orderNo) &&
    [APP_STORE, CARD, PAYPAL, MOMO].includes(payAppId) &&
    isNonEmptyString(returnUrl) &&
    isOptionalBoolean(needEncode) &&
    isAuthorityList(authorityList)
  )
}

/** Whether a list of permissions is valid, which it isn't if it permits payment outside the App Store. */
function isAuthorityList(list: unknown): boolean {
  if (list === undefined) return true
  return Array.isArray(list) && !list.includes('thirdPayment') && !list.includes('iosSupportThird')
}

const isValid: Record<PaymentEdition, (body: CreatePaymentRequest) => boolean> = {
  mainland: isMainlandRequest,
  partner: isPartnerRequest,
  others: isRequestOfOthers,
}

/** Logs whether the body of a create-payment request is valid. An invalid one is sent all the same. */
export function checkCreatePaymentProps(
  edition: PaymentEdition,
  body: CreatePaymentRequest,
  request: PaymentRequest,
): void {
  const {config, orderInfo} = request
  sendPaymentErrorLog({
    paymentError: isValid[edition](body) ? 'CreatePayment Props Success' : 'CreatePayment Props Error',
    paymentInfo: {configInfo: config, orderInfo},
    createPaymentProps: request,
    requestConfig: body,
  })
}
