import {beforeEach, expect, test, vi} from 'vitest'
import {getCameraCounts} from '../../core/devices'
import {getPlanBadgeKey} from './getPlanBadgeKey'
import {getPlanDetailsTarget} from './getPlanDetailsTarget'
import {parseMyPlans} from './parseMyPlans'

const HOUR = 3_600_000
const now = new Date(2026, 5, 10, 12).getTime()
beforeEach(() => void vi.useFakeTimers({now, toFake: ['Date']}))

test('lists regular plans before AI insight plans, in the same format', () => {
  const rows = parseMyPlans({
    aiInsightList: [
      null,
      {
        id: 7,
        strategyType: 'renew',
        endTime: now + 36 * HOUR,
        allowDeviceNumber: 2,
        bindDeviceNumber: 1,
        orderId: 'o7',
      },
      {id: 8, strategyType: 'free', endTime: now - HOUR},
      {id: 9, strategyType: 'charge', remaindDays: 31},
    ],
    vipList: [{id: 7, grade: 'Plus', remaindDays: '5', virtualCamera: 3, renewFlag: 'false'}],
  })
  expect(rows).toMatchObject([
    {hubRowKey: 'vip-7', grade: 'Plus', level: 'Plus', remaindDays: 5, serviceTime: 0, renewFlag: false},
    {hubRowKey: 'ai-7', grade: 'aiInsight', endTime: '2026/06/12', remaindDays: 2, renewFlag: true, bindDeviceNum: 1},
    {hubRowKey: 'ai-8', strategyStatus: 'expired', remaindDays: 0, freeFlag: true},
    {hubRowKey: 'ai-9', remaindDays: 31},
  ])
  expect(rows.map(getPlanDetailsTarget)).toMatchObject([
    {route: 'vipStrategyStrategyDetail', params: {strategyId: 7}},
    {host: 'common/startModule', params: {mk: 'ai-insight', ext: {routeName: 'PlanDetails', orderId: 'o7'}}},
    {params: {ext: {orderId: ''}}},
    {params: {ext: {orderId: ''}}},
  ])
  expect([parseMyPlans(undefined), parseMyPlans({vipList: 'none'})]).toEqual([[], []])
})

const insight = {hubStrategyKind: 'aiInsight'} as const
test.each([
  [{renewFlag: true, remaindDays: 3}, 'service.type.autorenew'],
  [{freeFlag: true, remaindDays: 3}, 'service_introduction_available_for_trial'],
  [{remaindDays: 0}, 'play_vip_expire_soon'],
  [{remaindDays: 7}, undefined],
  [{remaindDays: -1}, undefined],
  [{}, undefined],
  [{...insight, strategyType: 'Renew'}, 'service.type.autorenew'],
  [{...insight, strategyType: 'charge', remaindDays: 6}, 'play_vip_expire_soon'],
  [{...insight, remaindDays: 6}, undefined],
])('picks the badge for %j', (row, key) => {
  expect(getPlanBadgeKey(row)).toBe(key)
})

test.each([
  [
    {virtualCamera: 3, bindDeviceNum: 1, allowDeviceNum: 2},
    {bound: 3, allowed: 3},
  ],
  [
    {bindDeviceNum: 1, allowDeviceNum: 4},
    {bound: 1, allowed: 4},
  ],
])('counts the cameras of %j', (plan, counts) => {
  expect(getCameraCounts(plan)).toEqual(counts)
})
