import {expect, test} from 'vitest'
import {formatMoneyToDisplay, getServiceType, moneyToTwoDecinal, timeFilter} from './unusedHelpers'

test.each([
  [12.5, '12.50', '12,5'],
  ['12', '12.00', '12'],
  ['0.125', '0.125', '0,125'],
])('formats %j as %s with cents, and as %s with a comma', (amount, withCents, withComma) => {
  expect([moneyToTwoDecinal(amount), formatMoneyToDisplay(amount)]).toEqual([withCents, withComma])
})

test.each([
  [undefined, ''],
  [86_400, '1天'],
  [86_401, '2天'],
])('formats %s seconds as "%s"', (seconds, days) => {
  expect(timeFilter(seconds)).toBe(days)
})

test.each([
  [undefined, 'unkown'],
  ['', 'unkown'],
  [0, 'VIP'],
  ['7', 'ZoravEzav'],
  ['vipStrategy', 'VIP'],
  ['zoravEzavStrategy', 'zoravEzavStrategy'],
  [8, 8],
])('maps service code %s to the name %s', (code, name) => {
  expect(getServiceType(code)).toBe(name)
})
