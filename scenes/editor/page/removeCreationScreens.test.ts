import {expect, test} from 'vitest'
import type {SceneNavigation} from '../../core/routes'
import {removeCreationScreens} from './removeCreationScreens'

test.each([
  ['a new automation', ['ConditionSettings', 'TimingSchedule', 'EditScene'], ['EditScene']],
  ['an automation that was started from its validity scope', ['ValidityScope', 'EditScene'], ['EditScene']],
  [
    'an automation whose user is already on the next screen',
    ['ConditionSettings', 'EditScene', 'ValidityScope'],
    ['EditScene', 'ValidityScope'],
  ],
  ['a scene with its validity scope open', ['EditScene', 'ValidityScope'], ['EditScene', 'ValidityScope']],
  ['a scene opened from the homepage settings', ['HomeSceneSetting', 'EditScene'], ['HomeSceneSetting', 'EditScene']],
  [
    'an automation whose user has left the editor',
    ['ConditionSettings', 'TimingSchedule'],
    ['ConditionSettings', 'TimingSchedule'],
  ],
])('after saving %s, the stack %j becomes %j', (_case, open, left) => {
  let state = {routes: open.map(name => ({key: name, name})), index: open.length - 1}
  const navigation = {getState: () => state, reset: (next: typeof state) => (state = next)}
  removeCreationScreens(navigation as unknown as SceneNavigation, 'EditScene')
  expect(state).toMatchObject({routes: left.map(name => ({name})), index: left.length - 1})
})
