import {expect, test} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {getPlanActions, type PlanActions} from './getPlanActions'

interface Case {
  /** Fields that the server sends for the plan, in addition to those of an active one. */
  plan?: object
  /** Whether the plan covers no camera. It covers one by default. */
  hasNoCamera?: boolean
  /** Differences from a plan that the user has bought with a card, on Android. */
  facts?: Partial<Parameters<typeof getPlanActions>[1]>
  /** All actions that the screen offers. */
  offers: Partial<PlanActions>
}

const usualFacts = {isOwner: true, payType: 'Card', appleFlag: 0, enabledSupportBuy: true}
const paymentUnknown = {payType: undefined}
const paidInAppStore = {payType: 'applePay'}
const nothing: PlanActions = {
  cameras: false,
  payment: false,
  modify: false,
  buy: false,
  cancel: false,
  isCancelPrimary: false,
  retry: false,
}

/** `downgrade` says that the user can change the plan. */
const renewing = {renewFlag: true, downgrade: true}
/** Should have renewed long ago, so the payment must have failed. */
const withFailedRenewal = {...renewing, endTime: '2020/01/01'}

test.each<[string, Case]>([
  [
    'offers to change or cancel a renewing plan',
    {plan: renewing, offers: {cameras: true, modify: true, cancel: 'here'}},
  ],
  [
    "makes the cancel button primary for a renewing plan that can't be changed",
    {plan: {renewFlag: true}, offers: {cameras: true, cancel: 'here', isCancelPrimary: true}},
  ],
  [
    'offers a retry if the payment method of a renewing plan is unknown',
    {plan: renewing, facts: paymentUnknown, offers: {cameras: true, retry: true}},
  ],
  [
    'offers to buy a non-renewing plan again even if its payment method is unknown',
    {plan: {remaindDays: 1}, facts: paymentUnknown, offers: {cameras: true, buy: true}},
  ],
  [
    'offers nothing for a renewing plan that another user bought',
    {plan: renewing, facts: {isOwner: false}, offers: {}},
  ],
  [
    'offers to cancel but not to change a plan in an edition that sells nothing',
    {plan: renewing, facts: {enabledSupportBuy: false}, offers: {cameras: true, cancel: 'here'}},
  ],
  [
    "offers to cancel but not to change an App Store plan on a phone that can't buy there",
    {
      plan: renewing,
      facts: {...paidInAppStore, appleFlag: 0},
      offers: {cameras: true, cancel: 'appStore', isCancelPrimary: true},
    },
  ],
  [
    'offers to change an App Store plan on iOS, and to cancel it in the App Store',
    {
      plan: renewing,
      facts: {...paidInAppStore, appleFlag: 1},
      offers: {cameras: true, modify: true, cancel: 'appStore'},
    },
  ],
  [
    'offers to buy a non-renewing plan again when a week is left',
    {plan: {remaindDays: '7'}, offers: {cameras: true, buy: true}},
  ],
  [
    "doesn't offer to buy a non-renewing plan again when more than a week is left",
    {plan: {remaindDays: 8}, offers: {cameras: true}},
  ],
  [
    "doesn't offer to buy a non-renewing plan again if no camera uses it",
    {plan: {remaindDays: 3}, hasNoCamera: true, offers: {cameras: true}},
  ],
  [
    'offers to select cameras for an unused plan',
    {plan: {strategyStatus: 'waiting'}, hasNoCamera: true, offers: {cameras: true}},
  ],
  [
    'offers nothing for an unused plan that is queued behind another one on its camera',
    {plan: {strategyStatus: 'waiting'}, offers: {}},
  ],
  ['offers only to buy a plan during a free one', {plan: {freeFlag: 'true', remaindDays: 20}, offers: {buy: true}}],
  [
    'offers to fix the payment of a plan whose renewal failed',
    {plan: withFailedRenewal, offers: {cameras: true, payment: 'here', modify: true, cancel: 'here'}},
  ],
  [
    'offers to fix the payment of an App Store plan in the App Store if its renewal failed',
    {
      plan: withFailedRenewal,
      facts: {...paidInAppStore, appleFlag: 1},
      offers: {cameras: true, payment: 'appStore', modify: true, cancel: 'appStore'},
    },
  ],
  [
    'offers only a retry for an expired plan whose renewal failed, if its payment method is unknown',
    {plan: {...withFailedRenewal, strategyStatus: 'expired'}, facts: paymentUnknown, offers: {retry: true}},
  ],
  [
    "offers nothing for another user's plan whose renewal failed",
    {plan: withFailedRenewal, facts: {isOwner: false}, offers: {}},
  ],
  [
    'offers nothing for an expired plan with auto-renewal',
    {plan: {...renewing, strategyStatus: 'expired'}, offers: {}},
  ],
  [
    'offers to buy an expired plan again, even if another user bought it',
    {plan: {strategyStatus: 'expired'}, facts: {isOwner: false}, offers: {buy: true}},
  ],
])('%s', (_case, {plan, hasNoCamera = false, facts, offers}) => {
  const strategyInfo = {strategyStatus: 'using', ...plan}
  const deviceList = hasNoCamera ? [] : [{deviceId: 'camera'}]
  const actions = getPlanActions(formatStrategyDetail({strategyInfo, deviceList}), {...usualFacts, ...facts})
  expect(actions).toEqual({...nothing, ...offers})
})
