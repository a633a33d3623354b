import {expect, test} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {planActions} from './planActions'

const facts = {owner: true, payType: 'Card', appleFlag: 0, enabledSupportBuy: true}
const renewing = {renewFlag: true, downgrade: true}

test.each([
  ['a renewing plan', renewing, {}, 'cameras modify cancel:here'],
  ['a renewing plan that can only be canceled', {renewFlag: true}, {}, 'cameras cancel:here cancelFirst'],
  ['a renewing plan with an unknown payment method', renewing, {payType: undefined}, 'cameras retry'],
  ['a non-renewing plan with an unknown payment method', {remaindDays: 1}, {payType: undefined}, 'cameras buy'],
  ['a plan that another user bought', renewing, {owner: false}, ''],
  ['an edition that sells nothing', renewing, {enabledSupportBuy: false}, 'cameras cancel:here'],
  [
    "an App Store plan on a phone that can't buy there",
    renewing,
    {payType: 'applePay'},
    'cameras cancel:appStore cancelFirst',
  ],
  ['an App Store plan on iOS', renewing, {payType: 'applePay', appleFlag: 1}, 'cameras modify cancel:appStore'],
  ['a non-renewing plan with a week left', {remaindDays: '7'}, {}, 'cameras buy'],
  ['a non-renewing plan with more than a week left', {remaindDays: 8}, {}, 'cameras'],
  ['a non-renewing plan without cameras', {remaindDays: 3, deviceList: []}, {}, 'cameras'],
  ['an unused plan without cameras', {strategyStatus: 'waiting', deviceList: []}, {}, 'cameras'],
  ['an unused plan queued behind another one on its camera', {strategyStatus: 'waiting'}, {}, ''],
  ['free', {freeFlag: 'true', remaindDays: 20}, {}, 'buy'],
  ['a plan whose renewal failed', {...renewing, endTime: '2026/06/01'}, {}, 'cameras payment:here modify cancel:here'],
  [
    'an App Store plan whose renewal failed',
    {...renewing, endTime: '2026/06/01'},
    {payType: 'applePay', appleFlag: 1},
    'cameras payment:appStore modify cancel:appStore',
  ],
  [
    'an expired plan whose renewal failed, with an unknown payment method',
    {...renewing, strategyStatus: 'expired', endTime: '2026/06/01'},
    {payType: undefined},
    'retry',
  ],
  ["another user's plan whose renewal failed", {...renewing, endTime: '2026/06/01'}, {owner: false}, ''],
  ['over', {strategyStatus: 'expired', ...renewing}, {}, 'cancelFirst'],
  ["an expired plan that didn't renew", {strategyStatus: 'expired'}, {owner: false}, 'buy'],
])('%s', (_case, {deviceList = [{deviceId: 'c1'}], ...fields}: Record<string, unknown>, more, expected) => {
  const plan = formatStrategyDetail({strategyInfo: {strategyStatus: 'using', ...fields}, deviceList})
  const actions = Object.entries(planActions(plan, {...facts, ...more}))
  const offered = actions
    .filter(([, offer]) => offer)
    .map(([name, offer]) => (offer === true ? name : `${name}:${offer}`))
  expect(offered.join(' ')).toBe(expected)
})
