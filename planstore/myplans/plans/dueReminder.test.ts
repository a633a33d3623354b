import {expect, test} from 'vitest'
import {dueReminder} from './dueReminder'

const [renewing, single] = [{renewFlag: true}, {renewFlag: false}]

test.each([
  ['a plan is paid for and not used', 'using', [renewing, single], true, 'renewing'],
  ['a plan waits', 'using', [single, renewing], true, 'available'],
  ['the user wants to hear nothing', 'using', [single], false, undefined],
  ['no plan waits', 'using', [], true, undefined],
  ['the waiting plans are on screen', 'waiting', [renewing], true, undefined],
] as const)('%s', (_case, tab, waiting, popRemind, expected) => {
  expect(dueReminder({tab, waiting, popRemind})).toBe(expected)
})
