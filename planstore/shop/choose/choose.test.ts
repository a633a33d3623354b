import {expect, test} from 'vitest'
import {canPayOutsideAppStore} from './canPayOutsideAppStore'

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
