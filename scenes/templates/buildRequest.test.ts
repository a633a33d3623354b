import {expect, test} from 'vitest'
import type {SmartType} from '../core/types'
import {buildRequest} from './buildRequest'
import {createTemplateDraft, templateDraftReducer} from './templateDraft'
import {buildActionGroups, buildConditionGroups} from './templateGroups'
import {canBuild} from './templateRules'

const camera = {actionType: 17, deviceId: 'c', productId: 'p', channelId: null}
const door = {conditionType: 3, deviceId: 's', productId: 'q'}

interface Given {
  conditionTypes?: number[]
  /** Whether the server preselected the camera or the user selected it. */
  camera?: 'proposed' | 'chosen'
  door?: 'chosen'
}

function draftFor(type: number, given: Given) {
  const conditions = buildConditionGroups(given.conditionTypes ?? [], [door])
  const actions = buildActionGroups([17], [{...camera, selected: given.camera === 'proposed'}])
  let draft = templateDraftReducer(createTemplateDraft(type), {type: 'loaded', conditions, actions})
  if (given.camera === 'chosen')
    draft = templateDraftReducer(draft, {type: 'actionDeviceToggled', groupType: 17, device: camera})
  if (given.door) draft = templateDraftReducer(draft, {type: 'conditionDeviceChosen', groupType: 3, device: door})
  return draft
}

test.each<[string, SmartType, number, Given, boolean]>([
  ['is complete with a selected device', 'scene', 3, {camera: 'chosen'}, true],
  ['is incomplete if a device is only preselected by the server', 'scene', 3, {camera: 'proposed'}, false],
  ['is complete if the action sets the home mode, which needs no device', 'scene', 21, {}, true],
  ['is incomplete if the home mode template for manual scenes is opened as an automation', 'auto', 21, {}, false],
  ['is incomplete without a selected condition device', 'auto', 10, {conditionTypes: [3], camera: 'chosen'}, false],
  [
    'is complete with a condition device and an action device',
    'auto',
    10,
    {conditionTypes: [3], camera: 'chosen', door: 'chosen'},
    true,
  ],
  ['is complete with a schedule and an action device', 'auto', 13, {conditionTypes: [5], camera: 'chosen'}, true],
])('%s: %s template %i with %j', (_case, smartType, recommendSceneType, given, expected) => {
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
