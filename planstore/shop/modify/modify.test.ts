import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import {benefitRows} from './benefitRows'
import {changeOf} from './changeOf'
import {readCurrentPlan} from './readCurrentPlan'

const right = (rightsType: string, rightsName = rightsType) => ({rightsType, rightsName})

test('the benefits of both plans stand in one row each, those of the plan in use first', () => {
  const current = [right('storage', 'Storage'), null, right('alerts'), right('storage', 'Again')]
  const picked = [right('people'), right('storage', 'More storage')]
  expect(benefitRows(current, picked)).toEqual([
    {type: 'storage', current: 'Storage', picked: 'More storage'},
    {type: 'alerts', current: 'alerts'},
    {type: 'people', picked: 'people'},
  ])
  expect(benefitRows(undefined, {})).toEqual([])
})

const offer = (grade: string, serviceTime: number, salePrice: number) =>
  toGoods({goodsId: 1, grade, serviceTime, salePrice, allowDeviceNumber: 2, renewFlag: 'renew'})
const plan = {...offer('Plus', YEAR, 115.04), discountAmt: '30.00'}

test.each([
  ['the plan in use', offer('Plus', YEAR, 115.04), false, {buyType: 'upgrade', disabled: true}],
  [
    'a dearer plan',
    offer('Pro', YEAR, 187.04),
    false,
    {buyType: 'upgrade', disabled: false, priceInfo: {finalPrice: 157.04, strikethroughPrice: 187.04}},
  ],
  [
    'a plan that costs less than what is left',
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
])('a change to %s is sold as that', (_case, goods, inAppStore, sold) => {
  expect(changeOf(goods, plan, inAppStore)).toMatchObject(sold)
})

test.each([
  [{strategyType: 3}, true],
  [{strategyType: 1, renewFlag: true}, false],
  [{renewFlag: true}, true],
])('the plan %j renews: %s', async (plan, renewFlag) => {
  const answers = {'vas.protect.StrategyRightsListNeutral': {grade: 'Plus', ...plan}}
  simulatePhone().cloud({answers: {...answers, 'strategy.order.GetDeductionInfo': {discountAmt: '30.00'}}})
  expect(await readCurrentPlan(541, 'vipStrategy', 'oversea')).toMatchObject({renewFlag, discountAmt: '30.00'})
})

test.each([
  ['plus', 'Plus'],
  ['PLUS', 'Plus'],
  ['Plus Max', 'Plus Max'],
])('a plan of the grade %s is the offer of the grade %s', async (grade, offered) => {
  const plan = {grade, serviceTime: YEAR, allowDeviceNumber: 2}
  const answers = {'vas.protect.StrategyRightsListNeutral': plan, 'strategy.order.GetDeductionInfo': {}}
  simulatePhone().cloud({answers})
  const current = await readCurrentPlan(541, 'vipStrategy', 'oversea')
  const change = changeOf(offer(offered, YEAR, 115.04), current, true)
  expect(change).toMatchObject({disabled: true, iosGradeModifyType: 'same'})
})

test('a plan whose worth nobody knows is changed in the App Store alone', async () => {
  simulatePhone().cloud({answers: {'strategy.order.GetDeductionInfo': null}})
  await expect(readCurrentPlan(541, 'vipStrategy', 'oversea')).rejects.toThrow()
  expect(await readCurrentPlan(541, 'vipStrategy', 'oversea', true)).toMatchObject({grade: 'Plus'})
})
