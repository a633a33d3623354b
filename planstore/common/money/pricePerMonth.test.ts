import {expect, test} from 'vitest'
import {pricePerMonth} from './pricePerMonth'

test.each([
  ['rounds to the cent', {total: 99.99, months: 12, expected: 8.33}],
  ['rounds half a cent up', {total: 1.5, months: 12, expected: 0.13}],
  ['accepts strings', {total: '119988', months: '12', expected: 9999}],
  ['leaves out the cents from 10,000 on', {total: 129_999, months: 12, expected: 10_833}],
  ['keeps a price of 0', {total: 0, months: 12, expected: 0}],
  ['keeps a negative price', {total: -12, months: 12, expected: -1}],
  ['is infinite for a plan without a duration', {total: 50, months: 0, expected: Number.POSITIVE_INFINITY}],
])('%s', (_rule, {total, months, expected}) => {
  expect(pricePerMonth(total, months)).toBe(expected)
})
