import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {YEAR} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import {buildPlanChange} from './buildPlanChange'
import {fetchCurrentPlan} from './fetchCurrentPlan'

const FETCH_PLAN = 'vas.protect.StrategyRightsListNeutral'
const FETCH_REMAINING_VALUE = 'strategy.order.GetDeductionInfo'

const query = {
  strategyId: samplePlans.paidByPaypal.id,
  chargeType: 'vipStrategy',
  environment: 'oversea',
  inAppStore: false,
} as const

const RENEWING_TYPE = 3
const OTHER_TYPE = 1

test.each([
  ['renews if its type says so', {plan: {strategyType: RENEWING_TYPE}, isRenewing: true}],
  [
    "doesn't renew if its type says so, whatever its flag says",
    {plan: {strategyType: OTHER_TYPE, renewFlag: true}, isRenewing: false},
  ],
  ['renews if it has no type, but the flag', {plan: {renewFlag: true}, isRenewing: true}],
])('a plan %s', async (_case, {plan, isRenewing}) => {
  simulatePhone().cloud({answers: {[FETCH_PLAN]: {grade: 'Plus', ...plan}}})
  expect(await fetchCurrentPlan(query)).toMatchObject({renewFlag: isRenewing})
})

test.each([
  ['plus', 'Plus'],
  ['PLUS', 'Plus'],
  ['Plus Max', 'Plus Max'],
])('recognizes a plan of grade "%s" as the offer of grade "%s"', async (planGrade, offerGrade) => {
  const plan = {grade: planGrade, serviceTime: YEAR, allowDeviceNumber: 2}
  simulatePhone().cloud({answers: {[FETCH_PLAN]: plan, [FETCH_REMAINING_VALUE]: {}}})
  const currentPlan = await fetchCurrentPlan(query)
  const offer = toGoods({goodsId: 1, ...plan, grade: offerGrade, renewFlag: 'renew'})
  const inAppStore = true
  expect(buildPlanChange(offer, currentPlan, inAppStore)).toMatchObject({disabled: true, iosGradeModifyType: 'same'})
})

test('adds the remaining value of the plan', async () => {
  simulatePhone().cloud({answers: {[FETCH_REMAINING_VALUE]: {discountAmt: '30.00'}}})
  expect(await fetchCurrentPlan(query)).toMatchObject({discountAmt: '30.00'})
})

// The prices of other plans depend on the remaining value.
test('rejects a plan whose remaining value is unknown', async () => {
  simulatePhone().cloud({answers: {[FETCH_REMAINING_VALUE]: null}})
  await expect(fetchCurrentPlan(query)).rejects.toThrow('no remaining value')
})

test("doesn't need the remaining value in the App Store", async () => {
  const phone = simulatePhone()
  expect(await fetchCurrentPlan({...query, inAppStore: true})).toMatchObject({grade: 'Plus'})
  expect(phone.requests(FETCH_REMAINING_VALUE)).toEqual([])
})
