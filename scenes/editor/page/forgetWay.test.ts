import {expect, test} from 'vitest'
import type {SceneNavigation} from '../../core/routes'
import {forgetWay} from './forgetWay'

test.each([
  ['an automation', ['ConditionSettings', 'TimingSchedule', 'EditScene'], ['EditScene']],
  ['one that began with its scope', ['ValidityScope', 'EditScene'], ['EditScene']],
  [
    'one whose user is a page further',
    ['ConditionSettings', 'EditScene', 'ValidityScope'],
    ['EditScene', 'ValidityScope'],
  ],
  ['a scene whose scope is open', ['EditScene', 'ValidityScope'], ['EditScene', 'ValidityScope']],
  ['a scene of the homepage', ['HomeSceneSetting', 'EditScene'], ['HomeSceneSetting', 'EditScene']],
  ['one whose user has left', ['ConditionSettings', 'TimingSchedule'], ['ConditionSettings', 'TimingSchedule']],
])('once %s is saved, %j leaves %j', (_case, open, left) => {
  let state = {routes: open.map(name => ({key: name, name})), index: open.length - 1}
  const navigation = {getState: () => state, reset: (next: typeof state) => (state = next)}
  forgetWay(navigation as unknown as SceneNavigation, 'EditScene')
  expect(state).toMatchObject({routes: left.map(name => ({name})), index: left.length - 1})
})
