import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatePaymentRequest, PaymentRequest} from '../core/types'

export type PaymentEdition = 'mainland' | 'partner' | 'others'

const isString = (value: unknown) => typeof value === 'string'
const isNonEmptyString = (value: unknown) => isString(value) && value !== ''
const isBoolean = (value: unknown) => typeof value === 'boolean'
const optional = (value: unknown, isValid: (value: unknown) => boolean) => value === undefined || isValid(value)

const rules: Record<PaymentEdition, (request: CreatePaymentRequest) => boolean[]> = {
  mainland: ({orderId, payAppId, returnUrl, aliNewSign}) => [
    isNonEmptyString(orderId),
    ['wxpayApp', 'alipayApp', 'applepay'].includes(payAppId),
    isNonEmptyString(returnUrl),
    isBoolean(aliNewSign),
  ],
  partner: ({orderNo, payAppId, cancelUrl, appleFlag, needEncode}) => [
    isNonEmptyString(orderNo),
    ['6', '2'].includes(payAppId),
    isString(cancelUrl),
    optional(appleFlag, flag => flag === 0 || flag === 1),
    optional(needEncode, isBoolean),
  ],
  others: ({orderNo, payAppId, returnUrl, needEncode, authorityList}) => [
    isNonEmptyString(orderNo),
    ['6', '2', '1', '4'].includes(payAppId),
    isNonEmptyString(returnUrl),
    optional(needEncode, isBoolean),
    optional(
      authorityList,
      list => Array.isArray(list) && !list.includes('thirdPayment') && !list.includes('iosSupportThird'),
    ),
  ],
}

/** Logs whether the request to create a payment is valid. An invalid request is sent all the same. */
export function checkCreatePaymentProps(
  edition: PaymentEdition,
  requestConfig: CreatePaymentRequest,
  createPaymentProps: PaymentRequest,
): void {
  const isValid = rules[edition](requestConfig).every(Boolean)
  const {config, orderInfo} = createPaymentProps
  sendPaymentErrorLog({
    paymentError: isValid ? 'CreatePayment Props Success' : 'CreatePayment Props Error',
    paymentInfo: {configInfo: config, orderInfo},
    createPaymentProps,
    requestConfig,
  })
}
