import {expect, test} from 'vitest'
import {getPlanBadgeKey} from './getPlanBadgeKey'
import type {MyPlan} from './parseMyPlans'

const RENEWS = 'service.type.autorenew'
const FREE = 'service_introduction_available_for_trial'
const ENDS_SOON = 'play_vip_expire_soon'
const insight = {hubStrategyKind: 'aiInsight'} as const

test.each<[string, Partial<MyPlan>, string | undefined]>([
  ['a renewing plan, even if its period ends soon', {renewFlag: true, remaindDays: 3}, RENEWS],
  ['a free plan, even if it ends soon', {freeFlag: true, remaindDays: 3}, FREE],
  ['a plan on its last day', {remaindDays: 0}, ENDS_SOON],
  ['a plan that lasts another week', {remaindDays: 7}, undefined],
  ['a plan that has ended', {remaindDays: -1}, undefined],
  ["a plan that hasn't started", {}, undefined],
  ['a renewing AI insight plan', {...insight, strategyType: 'Renew'}, RENEWS],
  ['a free AI insight plan', {...insight, strategyType: 'free'}, FREE],
  ['a paid AI insight plan that ends soon', {...insight, strategyType: 'charge', remaindDays: 6}, ENDS_SOON],
  ['an AI insight plan of unknown type', {...insight, remaindDays: 6}, undefined],
])('picks the badge for %s', (_case, plan, badgeKey) => {
  expect(getPlanBadgeKey(plan)).toBe(badgeKey)
})
