import {expect, test} from 'vitest'
import {dueReminder} from './dueReminder'

const renewing = {renewFlag: true, bindDeviceNum: 0}
const single = {renewFlag: false, bindDeviceNum: 0}
const following = {renewFlag: true, bindDeviceNum: 1}

test.each([
  ['a plan is paid for and not used', 'using', [renewing, single], true, 'renewing'],
  ['a plan waits', 'using', [single, renewing], true, 'available'],
  ["a plan follows a camera's present one", 'using', [following], true, undefined],
  ['the user wants to hear nothing', 'using', [single], false, undefined],
  ['no plan waits', 'using', [], true, undefined],
  ['the waiting plans are on screen', 'waiting', [renewing], true, undefined],
] as const)('%s', (_case, tab, waiting, popRemind, expected) => {
  expect(dueReminder({tab, waiting, popRemind})).toBe(expected)
})
