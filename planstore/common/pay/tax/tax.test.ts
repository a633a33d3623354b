import {expect, test} from 'vitest'
import {afterTax} from './afterTax'
import {isComplete, readTaxAddress} from './taxAddress'

test.each([
  ['nobody owes', 9.99, {isDue: false}, 9.99, 9.99],
  ['is not known yet', 20, {isDue: true}, '-', '-'],
  ['is 8 %', 20, {isDue: true, rate: 8}, 21.6, 1.6],
  ['is 0 % elsewhere', '20', {isDue: true, rate: 0}, 20, 0],
])('a price with a tax that %s', (_case, price, tax, total, share) => {
  expect([afterTax(price, tax), afterTax(price, tax, 'tax')]).toEqual([total, share])
})

test('an address needs all its fields, but for those who live elsewhere', () => {
  expect(isComplete(readTaxAddress({country: 'US', city: 'Austin', region: null}))).toBe(false)
  expect(isComplete(readTaxAddress({country: 'other'}))).toBe(true)
})
