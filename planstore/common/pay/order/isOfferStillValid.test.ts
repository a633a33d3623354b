import {expect, test} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import {toPriceTag} from '../../prices/toPriceTag'
import {isOfferStillValid, isOfferUnchanged} from './isOfferStillValid'

const goods = toGoods({goodsId: 'g1'})
const tapped = {goods, tag: toPriceTag(goods, 4.99)}

test.each([
  ['still costs the same', {currentPrice: '4.990', isValid: true, isUnchanged: true}],
  ['has become cheaper', {currentPrice: 3, isValid: true, isUnchanged: false}],
  ['has become more expensive', {currentPrice: 5, isValid: false, isUnchanged: false}],
])('checks an offer that %s', (_case, {currentPrice, ...expected}) => {
  const currentOffers = {getPriceTag: () => toPriceTag(goods, currentPrice)}
  const isValid = isOfferStillValid(tapped, currentOffers)
  const isUnchanged = isOfferUnchanged(tapped, currentOffers)
  expect({isValid, isUnchanged}).toEqual(expected)
})

test('rejects an offer that is no longer available', () => {
  const currentOffers = {getPriceTag: () => undefined}
  expect(isOfferStillValid(tapped, currentOffers)).toBe(false)
  expect(isOfferUnchanged(tapped, currentOffers)).toBe(false)
})
