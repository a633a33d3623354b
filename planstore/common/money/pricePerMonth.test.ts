import {expect, test} from 'vitest'
import {pricePerMonth} from './pricePerMonth'

test.each([
  ['rounds to the cent', {total: 10, months: 3, expected: 3.33}],
  ['rounds half a cent up', {total: 0.25, months: 2, expected: 0.13}],
  ['accepts strings', {total: '24', months: '12', expected: 2}],
  ['keeps the cents below 10,000', {total: 19_999, months: 2, expected: 9999.5}],
  ['rounds to a whole number from 10,000 on', {total: 40_001, months: 4, expected: 10_000}],
  ['keeps a price of 0', {total: 0, months: 12, expected: 0}],
  ['keeps a negative price', {total: -12, months: 12, expected: -1}],
  ['is infinite for a plan without a duration', {total: 50, months: 0, expected: Number.POSITIVE_INFINITY}],
])('%s', (_rule, {total, months, expected}) => {
  expect(pricePerMonth(total, months)).toBe(expected)
})
