import {expect, test} from 'vitest'
import {dueReminder} from './dueReminder'

const renewing = {renewFlag: true, bindDeviceNum: 0}
const single = {renewFlag: false, bindDeviceNum: 0}
const following = {renewFlag: true, bindDeviceNum: 1}

test.each([
  ['an unused plan that renews', 'using', [renewing, single], true, 'renewing'],
  ["an unused plan that doesn't renew", 'using', [single, renewing], true, 'available'],
  ["a plan that follows a camera's current one", 'using', [following], true, undefined],
  ['reminders are turned off', 'using', [single], false, undefined],
  ['no unused plans', 'using', [], true, undefined],
  ['the unused plans are already on screen', 'waiting', [renewing], true, undefined],
] as const)('%s', (_case, tab, waiting, popRemind, expected) => {
  expect(dueReminder({tab, waiting, popRemind})).toBe(expected)
})
