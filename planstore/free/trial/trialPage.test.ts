import {expect, test} from 'vitest'
import {isOfferStillValid} from '../../common/pay/order/isOfferStillValid'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseTrial} from '../../core/goods/parseTrial'
import {toGoods} from '../../core/goods/toGoods'
import type {Offer} from '../types'
import {
  emptyTrialPage,
  getChosenOffer,
  getCurrentPriceTag,
  getOfferPriceTag,
  type TrialPageState,
  toTrialOffers,
} from './trialPage'

const DAY = 86_400

interface TrialFields {
  goodsId?: string
  grade?: string
  duration?: number
  /** Price after the free period. */
  price?: number
  freeDays?: number
}

const createTrial = ({goodsId = 'trial', grade = 'Plus', duration = MONTH, price = 5, freeDays = 31}: TrialFields) =>
  parseTrial({
    goodsId,
    salePrice: price,
    specObject: {level: grade, serviceTime: duration},
    firstFreeSpecObject: {level: grade, serviceTime: freeDays * DAY},
  })

/** Creates a promotion with a special price for the first month. */
const createPromotion = ({firstPrice = 1, price = 5}) =>
  toGoods({
    goodsId: 'promotion',
    serviceTime: MONTH,
    renewFlag: 'renew',
    promoteFlag: '1',
    preferentialPeriod: 1,
    preferentialPrice: firstPrice,
    salePrice: price,
  })

const yearlyPlus = createTrial({goodsId: 'yearlyPlus', duration: YEAR})
const monthlyPlus = createTrial({goodsId: 'monthlyPlus'})
const monthlyBasic = createTrial({goodsId: 'monthlyBasic', grade: 'Basic'})
const promotion = createPromotion({})
const page = {...emptyTrialPage, trials: [yearlyPlus, monthlyPlus, monthlyBasic]}

test.each<[string, Partial<TrialPageState>, Offer | undefined]>([
  ['the first offer by default', {}, yearlyPlus],
  ['an offer of the requested grade', {initLevel: 'basic'}, monthlyBasic],
  ["the first offer if the requested grade isn't available", {initLevel: 'Pro'}, yearlyPlus],
  [
    'the requested offer rather than one of the requested grade',
    {initGoodsId: 'monthlyPlus', initLevel: 'basic'},
    monthlyPlus,
  ],
  [
    "the user's choice rather than the requested offer",
    {chosenId: 'monthlyPlus', initGoodsId: 'monthlyBasic'},
    monthlyPlus,
  ],
  [
    "the first offer if the user's choice is no longer available",
    {chosenId: 'monthlyPlus', trials: [yearlyPlus, monthlyBasic]},
    yearlyPlus,
  ],
  ['the promotion that has replaced the selected trial', {chosenId: 'monthlyPlus', promotions: [promotion]}, promotion],
  [
    'the promotion even if a trial of another grade was requested',
    {initLevel: 'basic', promotions: [promotion]},
    promotion,
  ],
  ['nothing if there are no offers', {trials: []}, undefined],
])('selects %s', (_case, changes, expected) => {
  expect(getChosenOffer({...page, ...changes})).toBe(expected)
})

test('takes the price of the selected offer from the latest response', () => {
  const laterMonthlyPlus = createTrial({goodsId: 'monthlyPlus', price: 7})
  const laterPage = {...page, chosenId: 'monthlyPlus', trials: [yearlyPlus, laterMonthlyPlus]}
  expect(getChosenOffer(laterPage)).toBe(laterMonthlyPlus)
})

/** Whether the page still sells an offer that was shown earlier, after its offers have changed to `current`. */
function isStillSold(shownOffer: Offer, current: Partial<TrialPageState>): boolean {
  const getPriceTag = (offer: Offer) => getCurrentPriceTag({...emptyTrialPage, ...current}, offer)
  return isOfferStillValid({goods: shownOffer, tag: getOfferPriceTag(shownOffer)}, {getPriceTag})
}

const trial = createTrial({price: 5, freeDays: 31})

test.each<[string, Partial<TrialPageState>]>([
  ['is unchanged', {trials: [createTrial({price: 5, freeDays: 31})]}],
  ['costs less after the free period', {trials: [createTrial({price: 4})]}],
  ['has been replaced by a promotion on the screen', {trials: [trial], promotions: [promotion]}],
])('still sells a trial that %s', (_change, current) => {
  expect(isStillSold(trial, current)).toBe(true)
})

test.each<[string, Partial<TrialPageState>]>([
  ['has ended', {trials: []}],
  ['costs more after the free period', {trials: [createTrial({price: 6})]}],
  ['has a shorter free period', {trials: [createTrial({freeDays: 7})]}],
  ['may have changed since it was cached', {trials: [trial], isOutdated: true}],
])('no longer sells a trial that %s', (_change, current) => {
  expect(isStillSold(trial, current)).toBe(false)
})

test.each<[string, Partial<TrialPageState>]>([
  ['has ended', {trials: [trial]}],
  ['costs more in the first month', {promotions: [createPromotion({firstPrice: 2})]}],
  ['costs more after the first month', {promotions: [createPromotion({price: 6})]}],
])('no longer sells a promotion that %s', (_change, current) => {
  expect(isStillSold(createPromotion({firstPrice: 1, price: 5}), current)).toBe(false)
})

const monthlyPlan = {level: 'Plus', serviceTime: MONTH}

const validTrial = {goodsId: 1, salePrice: 5, specObject: monthlyPlan}
const invalidTrial = null

test.each([
  ["a free plan that doesn't renew", {canFree: 'true', freeGoodsInfo: {specObject: monthlyPlan}}],
  ['at least one valid trial', {canFree: true, freeRenewGoodsList: [invalidTrial, validTrial]}],
])('finds free offers in a response with %s', (_case, response) => {
  expect(toTrialOffers(parseFreePlans(response)).canFree).toBe(true)
})

test.each([
  ['is missing', undefined],
  ['rules them out for the camera', {canFree: false, freeGoodsInfo: {specObject: monthlyPlan}}],
  ['contains only an invalid trial', {canFree: true, freeRenewGoodsList: [invalidTrial]}],
  [
    'contains only a trial without a price',
    {canFree: true, freeRenewGoodsList: [{...validTrial, salePrice: undefined}]},
  ],
])('finds no free offers if the response %s', (_case, response) => {
  expect(toTrialOffers(parseFreePlans(response)).canFree).toBe(false)
})
