import {expect, test} from 'vitest'
import type {SmartType} from '../core/types'
import {buildRequest, canBuild} from './buildRequest'
import {newTemplateDraft, templateReducer} from './templateDraft'
import {actionGroups, conditionGroups} from './templateGroups'

const camera = {actionType: 17, deviceId: 'c', productId: 'p', channelId: null}
const door = {conditionType: 3, deviceId: 's', productId: 'q'}

interface Given {
  conditionTypes?: number[]
  /** Proposed by the server, or chosen by the user. */
  camera?: 'proposed' | 'chosen'
  door?: 'chosen'
}

function draftFor(type: number, given: Given) {
  const conditions = conditionGroups(given.conditionTypes ?? [], [door])
  const actions = actionGroups([17], [{...camera, selected: given.camera === 'proposed'}])
  let draft = templateReducer(newTemplateDraft(type), {type: 'loaded', conditions, actions})
  if (given.camera === 'chosen') draft = templateReducer(draft, {type: 'actionDeviceToggled', part: 17, device: camera})
  if (given.door) draft = templateReducer(draft, {type: 'conditionDeviceChosen', part: 3, device: door})
  return draft
}

test.each<[string, SmartType, number, Given, boolean]>([
  ['a device is chosen', 'scene', 3, {camera: 'chosen'}, true],
  ['a device is only preselected by the server', 'scene', 3, {camera: 'proposed'}, false],
  ['the action sets the home mode', 'scene', 21, {}, true],
  ['the home mode template is for a scene, not an automation', 'auto', 21, {}, false],
  ['no condition is selected', 'auto', 10, {conditionTypes: [3], camera: 'chosen'}, false],
  ['a device is the condition', 'auto', 10, {conditionTypes: [3], camera: 'chosen', door: 'chosen'}, true],
  ['a schedule is the condition', 'auto', 13, {conditionTypes: [5], camera: 'chosen'}, true],
])('%s: %s template %i is complete: %j', (_case, smartType, recommendSceneType, given, expected) => {
  const template = {smartType, recommendSceneType, familyId: 'f1'}
  expect(canBuild(template, draftFor(recommendSceneType, given))).toBe(expected)
})

test('puts the home mode action first, without a device, and sends missing fields as empty strings', () => {
  const template = {smartType: 'auto', recommendSceneType: 20, familyId: 'f1'} as const
  const draft = draftFor(20, {conditionTypes: [3], camera: 'chosen', door: 'chosen'})
  expect(buildRequest(template, draft)).toMatchObject({
    devices: [
      {actionType: 23},
      {deviceId: 'c', productId: 'p', channelId: '0', actionType: 17, parentDeviceId: '', rid: '', multiView: ''},
    ],
    condDevices: [{deviceId: 's', productId: 'q', conditionType: 3}],
    precondition: {effectiveTime: {timeType: '0', week: '0,1,2,3,4,5,6'}},
  })
})
