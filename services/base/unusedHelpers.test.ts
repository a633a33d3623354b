import {expect, test} from 'vitest'
import {formatMoneyToDisplay, getServiceType, moneyToTwoDecinal, timeFilter} from './unusedHelpers'

test.each([
  [12.5, '12.50'],
  ['12', '12.00'],
  ['0.125', '0.125'],
])('formats %j with at least two decimal places: %s', (amount, text) => {
  expect(moneyToTwoDecinal(amount)).toBe(text)
})

test.each([
  [12.5, '12,5'],
  ['12', '12'],
])('formats %j with a decimal comma: %s', (amount, text) => {
  expect(formatMoneyToDisplay(amount)).toBe(text)
})

test.each([
  [undefined, ''],
  [86_400, '1天'],
  [86_401, '2天'],
])('formats %s seconds as days in Chinese, rounded up: "%s"', (seconds, days) => {
  expect(timeFilter(seconds)).toBe(days)
})

/** Misspelled, as analytics expects it. */
const UNKNOWN = 'unkown'

test.each([
  ['a missing code', undefined, UNKNOWN],
  ['an empty code', '', UNKNOWN],
  ['a type of goods', 0, 'VIP'],
  ['a type of goods as a string', '7', 'ZoravEzav'],
  ['the charge type of plans', 'vipStrategy', 'VIP'],
  ['an unlisted charge type, which stays as it is', 'zoravEzavStrategy', 'zoravEzavStrategy'],
  ['an unlisted type of goods, which stays as it is', 8, 8],
])('names a service in analytics events by %s', (_case, code, name) => {
  expect(getServiceType(code)).toBe(name)
})
