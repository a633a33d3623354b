import {expect, test} from 'vitest'
import {getPaymentProvider} from './paymentProviders'

test.each([
  // The international and the mainland edition have different codes for the App Store.
  ['6', 'apple'],
  ['applepay', 'apple'],
  ['ApplePay', undefined],
  [6, undefined],
  ['toString', undefined],
])('finds a provider only for its exact code: %j', (code, provider) => {
  expect(getPaymentProvider(code)).toBe(provider)
})
