import {expect, test} from 'vitest'
import {canPayOutsideAppStore} from './canPayOutsideAppStore'

const PROTOCOL = 'vas_interaction_thirdPartyPayment_vipStrategy'

/** Creates the server's response about the user's test group. */
const createDisplay = ({content = 'release_group', thingType = 'interaction', displayProtocol = PROTOCOL}) => ({
  list: [null, {displayProtocol, thingList: [{thingItems: [{thingType, content}]}]}],
})

const eligibleUser = {account: {country: 'DE'}, authority: {thirdPayment: true}, display: createDisplay({})}

test.each([
  ['a permitted account outside the US, in the release group', {}],
  ['an account whose country is unknown, as only the US is excluded', {account: null}],
])('offers payment outside the App Store to %s', (_case, responses) => {
  expect(canPayOutsideAppStore({...eligibleUser, ...responses})).toBe(true)
})

test.each([
  ['an account in the US', {account: {country: 'Us'}}],
  ['a permission sent as a string', {authority: {thirdPayment: 'true'}}],
  ['an account in the control group', {display: createDisplay({content: 'control_group'})}],
  ['a test group that is not of the type `interaction`', {display: createDisplay({thingType: 'text'})}],
  ['a test group for another protocol', {display: createDisplay({displayProtocol: 'other'})}],
])("doesn't offer payment outside the App Store for %s", (_case, responses) => {
  expect(canPayOutsideAppStore({...eligibleUser, ...responses})).toBe(false)
})
