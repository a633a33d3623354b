import {expect, test} from 'vitest'
import {getResultTitleKey} from './getResultTitleKey'
import {getResultType} from './getResultType'

test.each([
  ['the type given by the checkout', {type: 'card', buyType: 'upgrade'}, 'card'],
  ['"pay" for a purchase, whatever the flags say', {buyType: 'buy', isUpgrade: 'true'}, 'pay'],
  ['"upgrade" for a boolean flag', {isUpgrade: true}, 'upgrade'],
  ['"free" for a flag from a link, where "false" is a string, too', {isUpgrade: 'false', isFree: 'true'}, 'free'],
  ['"pay" by default', {}, 'pay'],
])('returns %s', (_case, params, type) => {
  expect(getResultType(params)).toBe(type)
})

const changedKey = 'service_plan_details_modify_subscription_suc_title'
test.each([
  ['a purchase, even of an upgrade', {buyType: 'buy', type: 'upgrade'}, 'result.pay.success'],
  ['a downgrade, even if it was paid', {buyType: 'downgrade', type: 'pay'}, changedKey],
  ['a redeemed card', {buyType: '', type: 'card'}, 'result.card.success'],
  ['a type without a title of its own', {buyType: '', type: 'free'}, 'result.pay.success'],
] as const)('returns the title of %s', (_case, params, titleKey) => {
  expect(getResultTitleKey(params)).toBe(titleKey)
})
