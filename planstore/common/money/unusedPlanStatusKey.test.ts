import {expect, test} from 'vitest'
import {planStatusKey} from './unusedPlanStatusKey'

test.each([
  ['an active plan that renews', {strategyType: 'autoRenewal', strategyStatus: 'using'}, 'service.autoPay'],
  ['a plan that only its status marks as renewing', {strategyStatus: 'autoRenewal'}, 'service.autoPay'],
  ['an active plan', {strategyStatus: 'using'}, 'service.status.in'],
  ['a plan that starts later', {strategyType: 'charge', strategyStatus: 'waiting'}, 'service.waiting'],
  ['an expired plan', {strategyStatus: 'expired'}, undefined],
])('returns the translation key for the status of %s', (_case, plan, key) => {
  expect(planStatusKey(plan)).toBe(key)
})
