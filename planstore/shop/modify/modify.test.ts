import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import {parseBenefits} from '../../core/records/parseBenefits'
import {buildBenefitComparison} from './buildBenefitComparison'
import {buildPlanChange} from './buildPlanChange'
import {fetchCurrentPlan} from './fetchCurrentPlan'

const strategyId = samplePlans.paidByPaypal.id
const right = (rightsType: string, rightsName = rightsType) => ({rightsType, rightsName})

test('merges the benefits of both plans into one row per type, starting with the current plan', () => {
  const current = parseBenefits([right('storage', 'Storage'), right('alerts'), right('storage', 'Again')])
  const picked = parseBenefits([right('people'), right('storage', 'More storage')])
  expect(buildBenefitComparison(current, picked)).toEqual([
    {type: 'storage', current: 'Storage', picked: 'More storage'},
    {type: 'alerts', current: 'alerts'},
    {type: 'people', picked: 'people'},
  ])
  expect(buildBenefitComparison([], [])).toEqual([])
})

const offer = (grade: string, serviceTime: number, salePrice: number) =>
  toGoods({goodsId: 1, grade, serviceTime, salePrice, allowDeviceNumber: 2, renewFlag: 'renew'})
const plan = {...offer('Plus', YEAR, 115.04), discountAmt: '30.00'}

test.each([
  ['the current plan', offer('Plus', YEAR, 115.04), false, {buyType: 'upgrade', disabled: true}],
  [
    'a more expensive plan',
    offer('Pro', YEAR, 187.04),
    false,
    {buyType: 'upgrade', disabled: false, priceInfo: {finalPrice: 157.04, strikethroughPrice: 187.04}},
  ],
  [
    'a plan that costs less than the remaining value of the current one',
    offer('Entry', MONTH, 5.38),
    false,
    {buyType: 'downgrade', priceInfo: {finalPrice: 0, zeroOrderFlag: true}},
  ],
  [
    'a cheaper plan in the App Store',
    offer('Plus', MONTH, 14.38),
    true,
    {buyType: 'upgrade', iosGradeModifyType: 'same', priceInfo: {finalPrice: 14.38}},
  ],
  ['another grade in the App Store', offer('Pro', YEAR, 187.04), true, {iosGradeModifyType: 'differ'}],
])('builds the checkout data for a change to %s', (_case, goods, inAppStore, sold) => {
  expect(buildPlanChange(goods, plan, inAppStore)).toMatchObject(sold)
})

test.each([
  [{strategyType: 3}, true],
  [{strategyType: 1, renewFlag: true}, false],
  [{renewFlag: true}, true],
])('sets renewFlag of the plan %j to %s', async (plan, renewFlag) => {
  const answers = {'vas.protect.StrategyRightsListNeutral': {grade: 'Plus', ...plan}}
  simulatePhone().cloud({answers: {...answers, 'strategy.order.GetDeductionInfo': {discountAmt: '30.00'}}})
  expect(await fetchCurrentPlan(strategyId, 'vipStrategy', 'oversea')).toMatchObject({renewFlag, discountAmt: '30.00'})
})

test.each([
  ['plus', 'Plus'],
  ['PLUS', 'Plus'],
  ['Plus Max', 'Plus Max'],
])('recognizes a plan of grade %s as the offer of grade %s', async (grade, offered) => {
  const plan = {grade, serviceTime: YEAR, allowDeviceNumber: 2}
  const answers = {'vas.protect.StrategyRightsListNeutral': plan, 'strategy.order.GetDeductionInfo': {}}
  simulatePhone().cloud({answers})
  const current = await fetchCurrentPlan(strategyId, 'vipStrategy', 'oversea')
  const change = buildPlanChange(offer(offered, YEAR, 115.04), current, true)
  expect(change).toMatchObject({disabled: true, iosGradeModifyType: 'same'})
})

test('rejects a plan whose remaining value is unknown, except in the App Store', async () => {
  simulatePhone().cloud({answers: {'strategy.order.GetDeductionInfo': null}})
  await expect(fetchCurrentPlan(strategyId, 'vipStrategy', 'oversea')).rejects.toThrow()
  expect(await fetchCurrentPlan(strategyId, 'vipStrategy', 'oversea', true)).toMatchObject({grade: 'Plus'})
})
