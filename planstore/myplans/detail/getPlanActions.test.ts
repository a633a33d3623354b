import {expect, test} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {getPlanActions} from './getPlanActions'

const facts = {isOwner: true, payType: 'Card', appleFlag: 0, enabledSupportBuy: true}
const renewing = {renewFlag: true, downgrade: true}

test.each([
  ['offers to change or cancel a renewing plan', renewing, {}, 'cameras modify cancel:here'],
  [
    "makes the cancel button primary for a renewing plan that can't be changed",
    {renewFlag: true},
    {},
    'cameras cancel:here isCancelPrimary',
  ],
  [
    'offers a retry if the payment method of a renewing plan is unknown',
    renewing,
    {payType: undefined},
    'cameras retry',
  ],
  [
    'offers to buy a non-renewing plan again even if its payment method is unknown',
    {remaindDays: 1},
    {payType: undefined},
    'cameras buy',
  ],
  ['offers nothing for a renewing plan that another user bought', renewing, {isOwner: false}, ''],
  [
    'offers to cancel but not to change a plan in an edition that sells nothing',
    renewing,
    {enabledSupportBuy: false},
    'cameras cancel:here',
  ],
  [
    "offers to cancel but not to change an App Store plan on a phone that can't buy there",
    renewing,
    {payType: 'applePay'},
    'cameras cancel:appStore isCancelPrimary',
  ],
  [
    'offers to change an App Store plan on iOS, and to cancel it in the App Store',
    renewing,
    {payType: 'applePay', appleFlag: 1},
    'cameras modify cancel:appStore',
  ],
  ['offers to buy a non-renewing plan again when a week is left', {remaindDays: '7'}, {}, 'cameras buy'],
  ["doesn't offer to buy a non-renewing plan again when more than a week is left", {remaindDays: 8}, {}, 'cameras'],
  [
    "doesn't offer to buy a non-renewing plan again if no camera uses it",
    {remaindDays: 3, deviceList: []},
    {},
    'cameras',
  ],
  ['offers to select cameras for an unused plan', {strategyStatus: 'waiting', deviceList: []}, {}, 'cameras'],
  [
    'offers nothing for an unused plan that is queued behind another one on its camera',
    {strategyStatus: 'waiting'},
    {},
    '',
  ],
  ['offers to buy a plan during a free one', {freeFlag: 'true', remaindDays: 20}, {}, 'buy'],
  [
    'offers to fix the payment of a plan whose renewal failed',
    {...renewing, endTime: '2026/06/01'},
    {},
    'cameras payment:here modify cancel:here',
  ],
  [
    'offers to fix the payment of an App Store plan in the App Store if its renewal failed',
    {...renewing, endTime: '2026/06/01'},
    {payType: 'applePay', appleFlag: 1},
    'cameras payment:appStore modify cancel:appStore',
  ],
  [
    'offers only a retry for an expired plan whose renewal failed, if its payment method is unknown',
    {...renewing, strategyStatus: 'expired', endTime: '2026/06/01'},
    {payType: undefined},
    'retry',
  ],
  [
    "offers nothing for another user's plan whose renewal failed",
    {...renewing, endTime: '2026/06/01'},
    {isOwner: false},
    '',
  ],
  [
    'offers nothing for an expired plan with auto-renewal',
    {strategyStatus: 'expired', ...renewing},
    {},
    'isCancelPrimary',
  ],
  [
    'offers to buy an expired plan again, even if another user bought it',
    {strategyStatus: 'expired'},
    {isOwner: false},
    'buy',
  ],
])('%s', (_case, {deviceList = [{deviceId: 'camera'}], ...fields}: Record<string, unknown>, more, expected) => {
  const plan = formatStrategyDetail({strategyInfo: {strategyStatus: 'using', ...fields}, deviceList})
  const actions = Object.entries(getPlanActions(plan, {...facts, ...more}))
  const offered = actions
    .filter(([, offer]) => offer)
    .map(([name, offer]) => (offer === true ? name : `${name}:${offer}`))
  expect(offered.join(' ')).toBe(expected)
})
