import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {getTwoMonthsPrice} from './getTwoMonthsPrice'

test.each([
  ['a yearly plan with cents', '49.90', YEAR, 8.32],
  ['a yearly plan without cents, rounded down', 100, YEAR, 16],
  ['a monthly plan', 4.5, MONTH, 9],
])('calculates the price of two months of %s', (_case, price, duration, expected) => {
  expect(getTwoMonthsPrice(price, duration)).toBe(expected)
})
