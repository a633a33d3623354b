import {expect, test} from 'vitest'
import {addTax, getTax, type TaxRate} from './addTax'

interface TaxedPrice {
  price: number | string
  taxRate: TaxRate
  total: number | '-'
  tax: number | '-'
}

test.each<[string, TaxedPrice]>([
  ["isn't due", {price: 9.99, taxRate: {isDue: false}, total: 9.99, tax: 0}],
  ["isn't known yet", {price: 20, taxRate: {isDue: true}, total: '-', tax: '-'}],
  ['is 8%', {price: 20, taxRate: {isDue: true, rate: 8}, total: 21.6, tax: 1.6}],
  ['is 0%, even if the price is a string', {price: '20', taxRate: {isDue: true, rate: 0}, total: 20, tax: 0}],
])('calculates the total and the tax if the tax %s', (_case, {price, taxRate, total, tax}) => {
  expect(addTax(price, taxRate)).toBe(total)
  expect(getTax(price, taxRate)).toBe(tax)
})
