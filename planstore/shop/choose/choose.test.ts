import {expect, test} from 'vitest'
import type {Device} from '../../core/types'
import {canBuyFor} from './canBuyFor'
import {canPayOutsideAppStore} from './canPayOutsideAppStore'

test.each<[string, Partial<Device>, boolean]>([
  ['without a plan', {strategyStatus: 'notExist'}, true],
  ['with an active plan', {strategyStatus: 'using'}, true],
  ['disabled by the list', {disabled: true}, false],
  ['shared by another user, with an active plan', {isShare: true, strategyStatus: 'soonExpired'}, false],
  ['shared by another user, with an expired plan', {isShare: true, strategyStatus: 'expired'}, true],
  ['with unlimited mobile data', {unlimitedFlowFlag: true}, false],
  ["that doesn't support the plan", {deviceSupport: false}, false],
])('checks whether a plan can be bought for a camera %s', (_case, fields, expected) => {
  expect(canBuyFor({deviceId: 'c', ...fields})).toBe(expected)
})

const protocol = 'vas_interaction_thirdPartyPayment_vipStrategy'
const buildDisplay = (content: string, thingType = 'interaction', displayProtocol = protocol) => ({
  list: [null, {displayProtocol, thingList: [{thingItems: [{thingType, content}]}]}],
})
const eligible = {account: {country: 'DE'}, authority: {thirdPayment: true}, display: buildDisplay('release_group')}
test.each<[string, Partial<typeof eligible> | object, boolean]>([
  ['a permitted account outside the US, in the test group', {}, true],
  ['an account without a country', {account: null}, true],
  ['an account in the US', {account: {country: 'Us'}}, false],
  ['a permission sent as a string', {authority: {thirdPayment: 'true'}}, false],
  ['an account in the control group', {display: buildDisplay('control_group')}, false],
  ['no item of the type `interaction`', {display: buildDisplay('release_group', 'text')}, false],
  ['a group for another protocol', {display: buildDisplay('release_group', 'interaction', 'other')}, false],
])('decides whether to offer payment outside the App Store: %s', (_case, answers, expected) => {
  expect(canPayOutsideAppStore({...eligible, ...answers})).toBe(expected)
})
