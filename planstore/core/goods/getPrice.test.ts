import {expect, test} from 'vitest'
import {getPrice, percentOff} from './getPrice'

test.each([
  [
    'calculates the saving compared with the market price',
    {salePrice: '9.99', mktPrice: '12.99'},
    ['9.99', '12.99', '3.00', 23],
  ],
  [
    'uses the special price of the first period',
    {isRenew: 1, preferentialPeriod: 1, salePrice: 12.99, mktPrice: 12.99, preferentialPrice: 4.99},
    [4.99, 12.99, '8.00', 62],
  ],
  [
    'uses the special price of a promotion',
    {promoteFlag: '1', mktPrice: '99', salePrice: '79', preferentialPrice: '49'},
    [49, '99', '50.00', 51],
  ],
  [
    'calculates a saving of exactly 11%',
    {promoteFlag: '1', mktPrice: 10, preferentialPrice: 8.9},
    [8.9, 10, '1.10', 11],
  ],
  [
    'ignores a special price for several periods without a promotion',
    {isRenew: 1, preferentialPeriod: 3, promoteFlag: '0', salePrice: 8.5, mktPrice: 10, preferentialPrice: 1},
    [8.5, 10, '1.50', 15],
  ],
  [
    'ignores a promotion that is not cheaper',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: 10},
    [8, 10, '2.00', 20],
  ],
  [
    'ignores a promotion without a price',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: ''},
    [8, 10, '2.00', 20],
  ],
  [
    'accepts a free first period',
    {promoteFlag: '1', mktPrice: 10, salePrice: 10, preferentialPrice: 0},
    [0, 10, '10.00', 100],
  ],
  [
    'crosses out the regular price of a promotion without a list price',
    {promoteFlag: '1', mktPrice: '', salePrice: 6.99, preferentialPrice: 0.99},
    [0.99, 6.99, '6.00', 86],
  ],
  ['rounds a saving of 77.5% up', {salePrice: 0.27, mktPrice: 1.2}, [0.27, 1.2, '0.93', 78]],
  ['reports no saving if both prices are equal', {salePrice: 8, mktPrice: 8}, [8, 8, undefined, undefined]],
])('%s', (_case, goods, [now, crossedOut, saved, percent]) => {
  const price = getPrice(goods)
  expect(price).toMatchObject({displayPrice: now, strikethroughPrice: crossedOut})
  expect([price.discountMoney, percentOff(price)]).toEqual([saved, percent])
})
