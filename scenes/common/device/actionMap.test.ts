import english from '@app/texts/scenes/en'
import {expect, test} from 'vitest'
import {AllActionTypes, AllConditionTypes, RecommendSceneSupportType} from '../scene/recommendTypeTables'
import {actionMap} from './actionMap'

test('has an English text for every translation key in the code tables', () => {
  const rows = [actionMap, RecommendSceneSupportType, AllConditionTypes, AllActionTypes].flatMap(Object.values)
  const keys = rows.flatMap(row => Object.entries(row).filter(([field]) => /(name|desc|lan)key$/i.test(field)))
  expect(keys.length).toBeGreaterThan(150)
  expect(keys.map(([, key]) => key).filter(key => !(String(key) in english))).toEqual([])
})

test.each([
  ['312600:1', 'smart_scene_pet_detected'],
  ['312600', undefined],
  ['13100_on', 'smart_scene_action_motion_privacy_on'],
  ['closeCamera_1', 'smart_scene_action_motion_privacy_on'],
  ['sensorAbnormal', 'message_msgtype_alarmpir'],
])('looks up the translation key for the code %s', (code, text) => {
  expect(actionMap[code]?.multiLanKey).toBe(text)
})
