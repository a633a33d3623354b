import {expect, test} from 'vitest'
import {getPaymentRules} from './getPaymentRules'

const PAYPAL = '1'
const CARD = '2'
const MOMO = '4'
const APP_STORE = '6'

test('offers all payment methods by default', () => {
  expect(getPaymentRules({})).toEqual({payTypes: [PAYPAL, CARD, MOMO, APP_STORE]})
})

const fromMessage = {isFromMessageForAndroidPay: true}
const notBoughtInAppStore = {isForceAndroidPayInIOS: true}

test.each([
  ['a message offered that', {origin: fromMessage, reason: 'thirdPayment'}],
  ["the current plan wasn't bought there", {origin: notBoughtInAppStore, reason: 'iosSupportThird'}],
  [
    'both apply, of which it names the message',
    {origin: {...fromMessage, ...notBoughtInAppStore}, reason: 'thirdPayment'},
  ],
])('leaves out the App Store and tells the server why if %s', (_case, {origin, reason}) => {
  expect(getPaymentRules(origin)).toEqual({payTypes: [PAYPAL, CARD, MOMO], authorityList: [reason]})
})

test('asks the server to skip its upgrade check for a change of an App Store plan', () => {
  expect(getPaymentRules({iosGradeModifyType: 'same'})).toMatchObject({checkList: ['appleUpgradeSkip']})
})
