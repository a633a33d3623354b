import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import type {Goods} from '../../core/goods/types'
import {buildPlanChange} from './buildPlanChange'

const createOffer = (grade: string, serviceTime: number, salePrice: number) =>
  toGoods({goodsId: 1, grade, serviceTime, salePrice, allowDeviceNumber: 2, renewFlag: 'renew'})

const yearlyPlus = createOffer('Plus', YEAR, 115.04)
const yearlyPro = createOffer('Pro', YEAR, 187.04)
const monthlyPlus = createOffer('Plus', MONTH, 14.38)
const monthlyEntry = createOffer('Entry', MONTH, 5.38)

const REMAINING_VALUE = 30
const currentPlan = {...yearlyPlus, discountAmt: String(REMAINING_VALUE)}

const buildChange = (offer: Goods, {inAppStore = false} = {}) => buildPlanChange(offer, currentPlan, inAppStore)

test.each([
  ['disables the current plan', {offer: yearlyPlus, expected: {disabled: true}}],
  [
    'deducts the remaining value of the current plan from the price of a higher one',
    {
      offer: yearlyPro,
      expected: {
        buyType: 'upgrade',
        disabled: false,
        priceInfo: {finalPrice: 187.04 - REMAINING_VALUE, strikethroughPrice: 187.04, zeroOrderFlag: false},
      },
    },
  ],
  [
    'charges nothing for a plan that costs less than the remaining value of the current one',
    {offer: monthlyEntry, expected: {buyType: 'downgrade', priceInfo: {finalPrice: 0, zeroOrderFlag: true}}},
  ],
])('%s', (_case, {offer, expected}) => {
  expect(buildChange(offer)).toMatchObject(expected)
})

// The App Store charges every change like an upgrade. The remaining value of the current plan isn't deducted.
test.each([
  [
    'sells a cheaper plan as an upgrade, too, at its full price',
    {offer: monthlyPlus, expected: {buyType: 'upgrade', priceInfo: {finalPrice: 14.38}}},
  ],
  ['recognizes a plan of the same grade', {offer: monthlyPlus, expected: {iosGradeModifyType: 'same'}}],
  ['recognizes a plan of another grade', {offer: yearlyPro, expected: {iosGradeModifyType: 'differ'}}],
])('in the App Store, %s', (_case, {offer, expected}) => {
  expect(buildChange(offer, {inAppStore: true})).toMatchObject(expected)
})
