import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {getPlanDetailsTarget} from './getPlanDetailsTarget'
import {parseMyPlans} from './parseMyPlans'

const HOUR = 3_600_000
const now = new Date('2026-06-10T12:00:00').getTime()
beforeEach(() => void vi.useFakeTimers({now, toFake: ['Date']}))
afterEach(() => void vi.useRealTimers())

test('lists regular plans before AI insight plans, with different keys for the same ID', () => {
  const plans = parseMyPlans({aiInsightList: [{id: 7}], vipList: [{id: 7}, {id: 8}]})
  expect(plans.map(({hubRowKey}) => hubRowKey)).toEqual(['vip-7', 'vip-8', 'ai-7'])
})

test('skips records that are null, and lists that are missing or malformed', () => {
  expect(parseMyPlans({vipList: 'none', aiInsightList: [null]})).toEqual([])
  expect(parseMyPlans(undefined)).toEqual([])
})

test('parses a regular plan', () => {
  const [plan] = parseMyPlans({vipList: [{id: 7, grade: 'Plus', remaindDays: '5', renewFlag: 'false'}]})
  // The server hasn't sent a `serviceTime`.
  expect(plan).toMatchObject({grade: 'Plus', level: 'Plus', remaindDays: 5, serviceTime: 0, renewFlag: false})
})

test.each([
  [
    'a renewing plan with its end date and the days left, rounded up',
    {strategyType: 'renew', endTime: now + 36 * HOUR},
    {grade: 'aiInsight', renewFlag: true, endTime: '2026/06/12', remaindDays: 2, strategyStatus: 'using'},
  ],
  [
    'a free plan that has expired',
    {strategyType: 'free', endTime: now - HOUR},
    {freeFlag: true, remaindDays: 0, strategyStatus: 'expired'},
  ],
  [
    "a plan that hasn't started, with the days that the server sent",
    {strategyType: 'charge', remaindDays: 31},
    {endTime: '', remaindDays: 31},
  ],
  ['the number of cameras, from a field with another name', {bindDeviceNumber: 1}, {bindDeviceNum: 1}],
])('converts an AI insight plan: %s', (_case, record, plan) => {
  expect(parseMyPlans({aiInsightList: [{id: 7, ...record}]})).toMatchObject([plan])
})

test.each([
  [
    'a regular plan in the plan store',
    {vipList: [{id: 7}]},
    {route: 'vipStrategyStrategyDetail', params: {strategyId: 7}},
  ],
  [
    'an AI insight plan in its own plug-in',
    {aiInsightList: [{id: 7, orderId: 'o7'}]},
    {host: 'common/startModule', params: {mk: 'ai-insight', ext: {routeName: 'PlanDetails', orderId: 'o7'}}},
  ],
  [
    'an AI insight plan without an order',
    {aiInsightList: [{id: 7}]},
    {host: 'common/startModule', params: {mk: 'ai-insight', ext: {routeName: 'PlanDetails', orderId: ''}}},
  ],
])('opens the details of %s', (_case, page, target) => {
  expect(parseMyPlans(page).map(getPlanDetailsTarget)).toMatchObject([target])
})
