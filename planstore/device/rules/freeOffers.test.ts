import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseCachedFreePlan, parseFreeOffers} from './freeOffers'

const freeMonthOfBasic = {goodsId: 'basicMonth', firstFreeSpecObject: {level: 'Basic', serviceTime: MONTH}}
const freeYearOfBasic = {goodsId: 'basicYear', firstFreeSpecObject: {level: 'Basic', serviceTime: YEAR}}
const freeMonthOfPlus = {goodsId: 'plusMonth', firstFreeSpecObject: {level: 'Plus', serviceTime: MONTH}}
const freeYearOfStarter = {goodsId: 'starterYear', firstFreeSpecObject: {level: 'starter', serviceTime: YEAR}}
const offerWithoutDetails = {goodsId: 'unknown'}

test.each([
  ['the lowest grade', {offers: [freeMonthOfPlus, freeYearOfStarter], recommended: freeYearOfStarter}],
  [
    'a free month if the grades are the same',
    {offers: [freeYearOfBasic, freeMonthOfBasic], recommended: freeMonthOfBasic},
  ],
  [
    'a Basic plan over an offer without details',
    {offers: [offerWithoutDetails, freeMonthOfBasic], recommended: freeMonthOfBasic},
  ],
  [
    'an offer without details, which counts as Basic, over a Plus plan',
    {offers: [freeMonthOfPlus, offerWithoutDetails], recommended: offerWithoutDetails},
  ],
  ['the only valid offer', {offers: [null, freeMonthOfPlus], recommended: freeMonthOfPlus}],
])('among offers with a free first period, recommends %s', (_case, {offers, recommended}) => {
  const {renew} = parseFreeOffers({freeRenewGoodsList: offers})
  expect(renew?.goodsId).toBe(recommended.goodsId)
})

test('parses the free first period of an offer, its later periods and their price', () => {
  const offer = {
    salePrice: '9.99',
    curName: 'US',
    curSymbol: '$',
    firstFreeSpecObject: {serviceTime: MONTH},
    specObject: {serviceTime: YEAR},
  }
  const {renew} = parseFreeOffers({freeRenewGoodsList: [offer]})
  expect(renew).toMatchObject({serviceTime: MONTH, laterTime: YEAR, salePrice: '9.99', currency: 'US$'})
})

// Otherwise, the plan's card would say that the periods after the free one cost 0.
test('ignores a price of 0', () => {
  const {renew} = parseFreeOffers({freeRenewGoodsList: [{salePrice: 0}]})
  expect(renew).toMatchObject({salePrice: undefined})
})

test('returns no offers for an invalid response', () => {
  expect(parseFreeOffers('down')).toEqual({response: {}, levels: []})
})

const freeGoodsInfo = {specObject: {level: 'Plus', channelNum: 2}}

test('parses a free plan that can be claimed', () => {
  const {card} = parseFreeOffers({canFree: 'true', freeGoodsInfo})
  expect(card).toMatchObject({level: 'Plus', allowDeviceNum: 2, hasBindGoods: false})
})

test('restores a free plan that can be claimed from the cache', () => {
  const {card} = parseFreeOffers({canFree: true, freeGoodsInfo})
  expect(parseCachedFreePlan(card)).toMatchObject({level: 'Plus', allowDeviceNum: 2})
})

test('marks a free plan that comes with offers of renewing plans', () => {
  const {card} = parseFreeOffers({canFree: true, freeRenewGoodsList: [freeMonthOfBasic]})
  expect(card?.hasBindGoods).toBe(true)
})

test("ignores a free plan that can't be claimed", () => {
  expect(parseFreeOffers({freeGoodsInfo}).card).toBeUndefined()
})

test("ignores a cached plan that isn't a free one", () => {
  expect(parseCachedFreePlan({level: 'Plus'})).toBeUndefined()
})
