import {expect, test} from 'vitest'
import {getPrice, percentOff} from './getPrice'

test.each([
  [
    'calculates the saving compared with the market price',
    {salePrice: '9.99', mktPrice: '12.99'},
    {displayPrice: '9.99', strikethroughPrice: '12.99', discountMoney: '3.00', percent: 23},
  ],
  [
    'uses the special price of the first period',
    {isRenew: 1, preferentialPeriod: 1, salePrice: 12.99, mktPrice: 12.99, preferentialPrice: 4.99},
    {displayPrice: 4.99, strikethroughPrice: 12.99, discountMoney: '8.00', percent: 62},
  ],
  [
    'uses the special price of a promotion',
    {promoteFlag: '1', mktPrice: '99', salePrice: '79', preferentialPrice: '49'},
    {displayPrice: 49, strikethroughPrice: '99', discountMoney: '50.00', percent: 51},
  ],
  [
    'calculates a saving of exactly 11%',
    {promoteFlag: '1', mktPrice: 10, preferentialPrice: 8.9},
    {displayPrice: 8.9, strikethroughPrice: 10, discountMoney: '1.10', percent: 11},
  ],
  [
    'ignores a special price for several periods without a promotion',
    {isRenew: 1, preferentialPeriod: 3, promoteFlag: '0', salePrice: 8.5, mktPrice: 10, preferentialPrice: 1},
    {displayPrice: 8.5, strikethroughPrice: 10, discountMoney: '1.50', percent: 15},
  ],
  [
    'ignores a promotion that is not cheaper',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: 10},
    {displayPrice: 8, strikethroughPrice: 10, discountMoney: '2.00', percent: 20},
  ],
  [
    'ignores a promotion without a price',
    {promoteFlag: '1', mktPrice: 10, salePrice: 8, preferentialPrice: ''},
    {displayPrice: 8, strikethroughPrice: 10, discountMoney: '2.00', percent: 20},
  ],
  [
    'accepts a free first period',
    {promoteFlag: '1', mktPrice: 10, salePrice: 10, preferentialPrice: 0},
    {displayPrice: 0, strikethroughPrice: 10, discountMoney: '10.00', percent: 100},
  ],
  [
    'crosses out the regular price of a promotion without a market price',
    {promoteFlag: '1', mktPrice: '', salePrice: 6.99, preferentialPrice: 0.99},
    {displayPrice: 0.99, strikethroughPrice: 6.99, discountMoney: '6.00', percent: 86},
  ],
  [
    'rounds a saving of 77.5% up',
    {salePrice: 0.27, mktPrice: 1.2},
    {displayPrice: 0.27, strikethroughPrice: 1.2, discountMoney: '0.93', percent: 78},
  ],
  [
    'reports no saving if both prices are equal',
    {salePrice: 8, mktPrice: 8},
    {displayPrice: 8, strikethroughPrice: 8, discountMoney: undefined, percent: undefined},
  ],
])('%s', (_case, goods, expected) => {
  const price = getPrice(goods)
  expect({...price, percent: percentOff(price)}).toMatchObject(expected)
})
