import {expect, test} from 'vitest'
import {getPaymentRules} from './getPaymentRules'

const PAYPAL = '1'
const CARD = '2'
const MOMO = '4'
const APP_STORE = '6'

test('offers all payment methods by default', () => {
  expect(getPaymentRules({})).toEqual({payTypes: [PAYPAL, CARD, MOMO, APP_STORE]})
})

test.each([
  [
    'a message, even if the plan was not bought in the App Store either',
    {
      origin: {isFromMessageForAndroidPay: true, isForceAndroidPayInIOS: true},
      expected: {authorityList: ['thirdPayment']},
    },
  ],
  [
    'a plan that was not bought in the App Store',
    {origin: {isForceAndroidPayInIOS: true}, expected: {authorityList: ['iosSupportThird']}},
  ],
])('gives the reason for offering payment only outside the App Store: %s', (_case, {origin, expected}) => {
  expect(getPaymentRules(origin)).toEqual({payTypes: [PAYPAL, CARD, MOMO], ...expected})
})

test('asks the server to skip its upgrade check for a change of an App Store plan', () => {
  expect(getPaymentRules({iosGradeModifyType: 'same'})).toMatchObject({checkList: ['appleUpgradeSkip']})
})
