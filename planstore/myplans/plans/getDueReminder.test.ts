import {expect, test} from 'vitest'
import {getDueReminder} from './getDueReminder'

const renewing = {renewFlag: true, bindDeviceNum: 0}
const single = {renewFlag: false, bindDeviceNum: 0}
const following = {renewFlag: true, bindDeviceNum: 1}

test.each([
  ['reminds the user of an unused plan that renews', 'using', [renewing, single], true, 'renewing'],
  ["reminds the user of an unused plan that doesn't renew", 'using', [single, renewing], true, 'available'],
  ["doesn't remind the user of a plan that follows a camera's current one", 'using', [following], true, undefined],
  ["doesn't remind the user of a plan without auto-renewal if reminders are off", 'using', [single], false, undefined],
  ["doesn't remind a user without unused plans", 'using', [], true, undefined],
  ["doesn't remind the user while the unused plans are already on screen", 'waiting', [renewing], true, undefined],
] as const)('%s', (_case, tab, waiting, popRemind, expected) => {
  expect(getDueReminder({tab, waiting, popRemind})).toBe(expected)
})
