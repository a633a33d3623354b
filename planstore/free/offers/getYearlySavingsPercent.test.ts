import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import {getYearlySavingsPercent} from './getYearlySavingsPercent'

const monthlyBasic = toGoods({grade: 'Basic', serviceTime: MONTH, salePrice: 10})
const monthlyPlus = toGoods({grade: 'Plus', serviceTime: MONTH, salePrice: 10})
const createYearlyBasic = (salePrice: number) => toGoods({grade: 'Basic', serviceTime: YEAR, salePrice})

test('calculates what a yearly plan saves over twelve months, rounded down', () => {
  // 12 months cost 120, so the plan saves 25.8%.
  expect(getYearlySavingsPercent(createYearlyBasic(89), [monthlyPlus, monthlyBasic])).toBe(25)
})

test.each([
  ['a monthly plan', monthlyBasic, [monthlyBasic]],
  ['a yearly plan without a monthly plan of the same grade', createYearlyBasic(90), [monthlyPlus]],
  ['a yearly plan that costs as much as twelve months', createYearlyBasic(120), [monthlyBasic]],
])('shows no saving for %s', (_case, offer, offers) => {
  expect(getYearlySavingsPercent(offer, offers)).toBeUndefined()
})
