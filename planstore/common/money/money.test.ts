import {expect, test} from 'vitest'
import {planStatusKey} from './planStatusKey'
import {pricePerMonth} from './pricePerMonth'
import {sortRenewingFirst} from './sortRenewingFirst'
import {toCents} from './toCents'

test.each([
  [12.5, 12.5],
  ['9.999', 10],
  [0.125, 0.13],
  [2.675, 2.67],
  ['x', Number.NaN],
])('rounds %s to the cent', (price, cents) => {
  expect(toCents(price)).toBe(cents)
})

test.each([
  [99.99, 12, 8.33],
  [1.5, 12, 0.13],
  ['119988', '12', 9999],
  [129_999, 12, 10_833],
  [0, 12, 0],
  [-12, 12, -1],
  [50, 0, Number.POSITIVE_INFINITY],
])('calculates the monthly price for %s over %s months', (total, months, price) => {
  expect(pricePerMonth(total, months)).toBe(price)
})

test.each([
  [{strategyType: 'autoRenewal', strategyStatus: 'using'}, 'service.autoPay'],
  [{strategyStatus: 'using'}, 'service.status.in'],
  [{strategyType: 'charge', strategyStatus: 'waiting'}, 'service.waiting'],
  [{strategyStatus: 'expired'}, undefined],
])('%j', (plan, key) => {
  expect(planStatusKey(plan)).toBe(key)
})

test('puts auto-renewing plans first', () => {
  const plans = ['a', 'B', 'c', 'D'].map(id => ({id, renewFlag: id === id.toUpperCase()}))
  expect(sortRenewingFirst(plans).map(({id}) => id)).toEqual(['B', 'D', 'a', 'c'])
})
