import {expect, test} from 'vitest'
import {getDueReminder} from './getDueReminder'

const renewingPlan = {renewFlag: true, bindDeviceNum: 0}
const oneTimePlan = {renewFlag: false, bindDeviceNum: 0}
/** Already has a camera, and starts by itself when that camera's current plan ends. */
const queuedPlan = {renewFlag: true, bindDeviceNum: 1}

/** The user sees their active plans, and reminders are on, which only matters for plans without auto-renewal. */
const facts = {tab: 'using', popRemind: true} as const

test.each([
  ['renewing', {waiting: [renewingPlan, oneTimePlan], reminder: 'renewing'}],
  ['one-time', {waiting: [oneTimePlan, renewingPlan], reminder: 'available'}],
])('shows the reminder of a %s plan if that is the first unused one', (_case, {waiting, reminder}) => {
  expect(getDueReminder({...facts, waiting})).toBe(reminder)
})

test.each([
  ["of a plan that follows a camera's current one", {...facts, waiting: [queuedPlan]}],
  ['of a plan without auto-renewal if reminders are off', {...facts, waiting: [oneTimePlan], popRemind: false}],
  ['without unused plans', {...facts, waiting: []}],
  ['while the unused plans are already on screen', {...facts, waiting: [renewingPlan], tab: 'waiting'}],
] as const)("doesn't remind the user %s", (_case, reminderFacts) => {
  expect(getDueReminder(reminderFacts)).toBeUndefined()
})
