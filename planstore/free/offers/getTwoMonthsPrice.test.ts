import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {getTwoMonthsPrice} from './getTwoMonthsPrice'

test('doubles the price of a monthly plan', () => {
  expect(getTwoMonthsPrice(4.5, MONTH)).toBe(9)
})

// A yearly plan is advertised as saving the price of two months, which is a sixth of its own.
test('rounds a sixth of a yearly price to the cent', () => {
  // A sixth of 49.90 is 8.3167.
  expect(getTwoMonthsPrice('49.90', YEAR)).toBe(8.32)
})

test('rounds a sixth of a yearly price without cents down to a whole number', () => {
  // A sixth of 100 is 16.67.
  expect(getTwoMonthsPrice(100, YEAR)).toBe(16)
})
