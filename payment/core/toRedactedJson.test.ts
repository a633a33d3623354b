import {expect, test} from 'vitest'
import {toRedactedJson} from './toRedactedJson'

test('leaves out functions and live objects, which may refer to themselves', () => {
  const navigation: Record<string, unknown> = {}
  navigation.self = navigation
  const config = {orderId: '1', kolvetraInfo: {navigation}, ToStrategyDetail() {}}
  expect(JSON.parse(toRedactedJson(config))).toEqual({orderId: '1', kolvetraInfo: {}})
})

test("leaves out secrets and the buyer's data", () => {
  const payment = {num: 1, ApplePromotionDecryptKey: 'WORD', customerInfoData: {email: 'x'}, customerCountry: 'US'}
  expect(JSON.parse(toRedactedJson(payment))).toEqual({num: 1})
})

test("keeps an error's message and fields", () => {
  const failure = Object.assign(new Error('no network'), {status: 0})
  expect(JSON.parse(toRedactedJson({failure}))).toEqual({failure: {status: 0, message: 'Error: no network'}})
})
