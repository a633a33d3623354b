import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatePaymentRequest, PaymentRequest} from '../core/types'

export type PaymentEdition = 'mainland' | 'partner' | 'others'

const isText = (value: unknown) => typeof value === 'string'
const isFilled = (value: unknown) => isText(value) && value !== ''
const isFlag = (value: unknown) => typeof value === 'boolean'
const optional = (value: unknown, isRight: (value: unknown) => boolean) => value === undefined || isRight(value)

const rules: Record<PaymentEdition, (request: CreatePaymentRequest) => boolean[]> = {
  mainland: ({orderId, payAppId, returnUrl, aliNewSign}) => [
    isFilled(orderId),
    ['wxpayApp', 'alipayApp', 'applepay'].includes(payAppId),
    isFilled(returnUrl),
    isFlag(aliNewSign),
  ],
  partner: ({orderNo, payAppId, cancelUrl, appleFlag, needEncode}) => [
    isFilled(orderNo),
    ['6', '2'].includes(payAppId),
    isText(cancelUrl),
    optional(appleFlag, flag => flag === 0 || flag === 1),
    optional(needEncode, isFlag),
  ],
  others: ({orderNo, payAppId, returnUrl, needEncode, authorityList}) => [
    isFilled(orderNo),
    ['6', '2', '1', '4'].includes(payAppId),
    isFilled(returnUrl),
    optional(needEncode, isFlag),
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
  const isWhole = rules[edition](requestConfig).every(Boolean)
  const {config, orderInfo} = createPaymentProps
  sendPaymentErrorLog({
    paymentError: isWhole ? 'CreatePayment Props Success' : 'CreatePayment Props Error',
    paymentInfo: {configInfo: config, orderInfo},
    createPaymentProps,
    requestConfig,
  })
}
