import {expect, test} from 'vitest'
import {getPrice, percentOff} from './getPrice'

test.each([
  [
    'the sale price, with the market price crossed out',
    {salePrice: '9.99', mktPrice: '12.99'},
    {displayPrice: '9.99', strikethroughPrice: '12.99'},
  ],
  [
    'the special price for the first period',
    {isRenew: 1, preferentialPeriod: 1, salePrice: 12.99, mktPrice: 12.99, preferentialPrice: 4.99},
    {displayPrice: 4.99, strikethroughPrice: 12.99},
  ],
  [
    'no special price for several periods, unless there is a promotion',
    {isRenew: 1, preferentialPeriod: 3, promoteFlag: '0', salePrice: 8.5, mktPrice: 10, preferentialPrice: 1},
    {displayPrice: 8.5, strikethroughPrice: 10},
  ],
  [
    'the special price of a promotion',
    {promoteFlag: '1', mktPrice: '99', salePrice: '79', preferentialPrice: '49'},
    {displayPrice: 49, strikethroughPrice: '99'},
  ],
  [
    'a special price of 0 as free',
    {promoteFlag: '1', mktPrice: 10, salePrice: 10, preferentialPrice: 0},
    {displayPrice: 0, strikethroughPrice: 10},
  ],
  [
    'the sale price crossed out in a promotion without a market price',
    {promoteFlag: '1', mktPrice: '', salePrice: 6.99, preferentialPrice: 0.99},
    {displayPrice: 0.99, strikethroughPrice: 6.99},
  ],
  [
    'the sale price in a promotion that is not cheaper',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: 10},
    {displayPrice: 8, strikethroughPrice: 10},
  ],
  [
    'the sale price in a promotion without a price',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: ''},
    {displayPrice: 8, strikethroughPrice: 10},
  ],
])('shows %s', (_case, goods, prices) => {
  expect(getPrice(goods)).toMatchObject(prices)
})

test.each([
  ['on the sale price', {goods: {salePrice: 8, mktPrice: 10}, discountMoney: '2.00', percent: 20}],
  [
    'on the special price',
    {goods: {promoteFlag: '1', salePrice: 8, mktPrice: 10, preferentialPrice: 5}, discountMoney: '5.00', percent: 50},
  ],
  ['of 11%, exactly', {goods: {salePrice: 8.9, mktPrice: 10}, discountMoney: '1.10', percent: 11}],
  ['of 23.1%, rounded down', {goods: {salePrice: '9.99', mktPrice: '12.99'}, discountMoney: '3.00', percent: 23}],
  ['of 77.5%, rounded up', {goods: {salePrice: 0.27, mktPrice: 1.2}, discountMoney: '0.93', percent: 78}],
  ['of 100%', {goods: {salePrice: 0, mktPrice: 10}, discountMoney: '10.00', percent: 100}],
])('calculates a saving %s', (_case, {goods, discountMoney, percent}) => {
  const price = getPrice(goods)
  expect(price.discountMoney).toBe(discountMoney)
  expect(percentOff(price)).toBe(percent)
})

test('returns no saving if both prices are equal', () => {
  const price = getPrice({salePrice: 8, mktPrice: 8})
  expect(price.discountMoney).toBeUndefined()
  expect(percentOff(price)).toBeUndefined()
})
