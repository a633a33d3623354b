import {expect, test} from 'vitest'
import {addTax, getTax} from './addTax'
import {isAddressComplete, parseTaxAddress} from './taxAddress'

test.each([
  ["isn't due", 9.99, {isDue: false}, 9.99, 0],
  ["isn't known yet", 20, {isDue: true}, '-', '-'],
  ['is 8%', 20, {isDue: true, rate: 8}, 21.6, 1.6],
  ['is 0% in other countries', '20', {isDue: true, rate: 0}, 20, 0],
])('calculates the total and the tax if the tax %s', (_case, price, tax, total, share) => {
  expect([addTax(price, tax), getTax(price, tax)]).toEqual([total, share])
})

test('requires every address field unless the country is "Other"', () => {
  expect(isAddressComplete(parseTaxAddress({country: 'US', city: 'Austin', region: null}))).toBe(false)
  expect(isAddressComplete(parseTaxAddress({country: 'other'}))).toBe(true)
})
