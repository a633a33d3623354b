import {expect, test} from 'vitest'
import {getPaymentFailure, type PaymentFailure} from './getPaymentFailure'

test.each<[string, object, PaymentFailure]>([
  ["the payment app isn't installed", {payment_step: 'payment_check', error_info: 'not install App'}, 'missingApp'],
  [
    "the phone can't buy in the App Store",
    {payment_step: 'payment_check', error_info: 'app not support'},
    'noAppStore',
  ],
  [
    "the phone doesn't support the payment method",
    {payment_step: 'payment_check', error_info: 'invalid payAppId'},
    'unsupported',
  ],
  ['the server refuses the payment', {payment_step: 'payment_create', code: 13408}, 'refused'],
  [
    'the server refuses the payment with a code of type string',
    {payment_step: 'payment_create', code: '13999'},
    'refused',
  ],
  ['there is no response', {payment_step: 'payment_create', error_info: new Error('Network Error')}, 'notStarted'],
  [
    'the response contains no payment page to open',
    {payment_step: 'payment_sdk', error_info: 'no payment to open'},
    'notStarted',
  ],
  [
    'the App Store declines the purchase',
    {payment_step: 'payment_sdk', error_info: {type: 'applePayNotice', status: 0}},
    'declined',
  ],
])('returns why a payment failed when %s', (_case, failure, reason) => {
  expect(getPaymentFailure(failure)).toBe(reason)
})
