import {expect, test} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {planActions} from './planActions'

const facts = {owner: true, payType: 'Card', appleFlag: 0, enabledSupportBuy: true}
const renewing = {renewFlag: true, downgrade: true}

test.each([
  ['a plan that renews', renewing, {}, 'cameras modify cancel:here'],
  ['one that can only be cancelled', {renewFlag: true}, {}, 'cameras cancel:here cancelFirst'],
  ['before it is known how it is paid', renewing, {payType: undefined}, 'cameras retry'],
  ['nothing depends on how it was paid', {remaindDays: 1}, {payType: undefined}, 'cameras buy'],
  ['somebody else looks', renewing, {owner: false}, ''],
  ['an edition that sells nothing', renewing, {enabledSupportBuy: false}, 'cameras cancel:here'],
  ['bought in the App Store, on another phone', renewing, {payType: 'applePay'}, 'cameras cancel:appStore cancelFirst'],
  ['on an iPhone', renewing, {payType: 'applePay', appleFlag: 1}, 'cameras modify cancel:appStore'],
  ['a week is left', {remaindDays: '7'}, {}, 'cameras buy'],
  ['more than a week is left', {remaindDays: 8}, {}, 'cameras'],
  ['nobody uses it', {remaindDays: 3, deviceList: []}, {}, 'cameras'],
  ['it waits for its first camera', {strategyStatus: 'waiting', deviceList: []}, {}, 'cameras'],
  ['it waits for its turn on a camera', {strategyStatus: 'waiting'}, {}, ''],
  ['free', {freeFlag: 'true', remaindDays: 20}, {}, 'buy'],
  ['its renewal failed', {...renewing, endTime: '2026/06/01'}, {}, 'cameras payment:here modify cancel:here'],
  [
    'so did that of one of the App Store',
    {...renewing, endTime: '2026/06/01'},
    {payType: 'applePay', appleFlag: 1},
    'cameras payment:appStore modify cancel:appStore',
  ],
  [
    'so did that of one that is over, before it is known how it is paid',
    {...renewing, strategyStatus: 'expired', endTime: '2026/06/01'},
    {payType: undefined},
    'retry',
  ],
  ["somebody else's renewal failed", {...renewing, endTime: '2026/06/01'}, {owner: false}, ''],
  ['over', {strategyStatus: 'expired', ...renewing}, {}, 'cancelFirst'],
  ['over, and it did not renew', {strategyStatus: 'expired'}, {owner: false}, 'buy'],
])('%s', (_case, {deviceList = [{deviceId: 'c1'}], ...fields}: Record<string, unknown>, more, expected) => {
  const plan = formatStrategyDetail({strategyInfo: {strategyStatus: 'using', ...fields}, deviceList})
  const actions = Object.entries(planActions(plan, {...facts, ...more}))
  const offered = actions
    .filter(([, offer]) => offer)
    .map(([name, offer]) => (offer === true ? name : `${name}:${offer}`))
  expect(offered.join(' ')).toBe(expected)
})
