import {expect, test} from 'vitest'
import type {Device} from '../../core/types'
import {canBuyFor} from './canBuyFor'
import {paysOutsideStore} from './paysOutsideStore'

test.each<[string, Partial<Device>, boolean]>([
  ['without a plan', {strategyStatus: 'notExist'}, true],
  ['whose plan runs', {strategyStatus: 'using'}, true],
  ['that the list marks', {disabled: true}, false],
  ['that a friend pays for', {isShare: true, strategyStatus: 'soonExpired'}, false],
  ['of a friend, whose plan has ended', {isShare: true, strategyStatus: 'expired'}, true],
  ['with unlimited data', {unlimitedFlowFlag: true}, false],
  ['that can not take the plan', {deviceSupport: false}, false],
])('a camera %s', (_case, fields, expected) => {
  expect(canBuyFor({deviceId: 'c', ...fields})).toBe(expected)
})

const protocol = 'vas_interaction_thirdPartyPayment_vipStrategy'
const shown = (content: string, thingType = 'interaction', displayProtocol = protocol) => ({
  list: [null, {displayProtocol, thingList: [{thingItems: [{thingType, content}]}]}],
})
const yes = {account: {country: 'DE'}, authority: {thirdPayment: true}, display: shown('release_group')}
test.each<[string, Partial<typeof yes> | object, boolean]>([
  ['abroad, allowed and chosen', {}, true],
  ['an account without a country', {account: null}, true],
  ['at home', {account: {country: 'Us'}}, false],
  ['a permission that is a text', {authority: {thirdPayment: 'true'}}, false],
  ['in the other group', {display: shown('control_group')}, false],
  ['nothing to interact with', {display: shown('release_group', 'text')}, false],
  ['about something else', {display: shown('release_group', 'interaction', 'other')}, false],
])('other ways to pay: %s', (_case, answers, expected) => {
  expect(paysOutsideStore({...yes, ...answers})).toBe(expected)
})
