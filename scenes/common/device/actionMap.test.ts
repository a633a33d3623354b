import english from '@app/texts/scenes/en'
import {expect, test} from 'vitest'
import {actionMap} from './actionMap'

test('has a text for every code', () => {
  const codesWithoutText = Object.entries(actionMap).filter(
    ([, meaning]) => !meaning || !(meaning.multiLanKey in english),
  )
  expect(codesWithoutText).toEqual([])
})

test.each([
  ['an event', 'sensorAbnormal', 'message_msgtype_alarmpir'],
  ['a subtype of an event', '312600:1', 'smart_scene_pet_detected'],
  ['a setting', '13100_on', 'smart_scene_action_motion_privacy_on'],
  ['the same setting of another device', 'closeCamera_1', 'smart_scene_action_motion_privacy_on'],
])('knows the meaning of %s', (_case, code, multiLanKey) => {
  expect(actionMap[code]).toMatchObject({multiLanKey})
})

test("doesn't know an event whose subtype is missing", () => {
  expect(actionMap['312600']).toBeUndefined()
})
