import {expect, test} from 'vitest'
import type {SmartType} from '../core/types'
import {createTemplateDraft, type TemplateDraft} from './templateDraft'
import {buildActionGroups, buildConditionGroups, SCHEDULE_TYPE} from './templateGroups'
import {canBuild} from './templateRules'
import {TemplateType} from './templateTypes'

const RECORD_VIDEO = 17
const DOOR_OPENS = 3

const camera = {actionType: RECORD_VIDEO, deviceId: 'c', productId: 'p', selected: true}
const door = {conditionType: DOOR_OPENS, deviceId: 'd', productId: 'q'}

const withCamera = buildActionGroups([RECORD_VIDEO], [camera])
const withDoor = buildConditionGroups([DOOR_OPENS], [{...door, selected: true}])
const withoutDoor = buildConditionGroups([DOOR_OPENS], [door])
const withSchedule = buildConditionGroups([SCHEDULE_TYPE], [])

interface Editing extends Partial<TemplateDraft> {
  smartType: SmartType
  recommendSceneType?: number
}

function canBuildAfter({smartType, recommendSceneType = TemplateType.TurnOffLights, ...changes}: Editing): boolean {
  const template = {smartType, recommendSceneType, familyId: 'f1'}
  return canBuild(template, {...createTemplateDraft(recommendSceneType), ...changes})
}

test.each<[string, Editing]>([
  ['a scene with a selected device', {smartType: 'scene', actions: withCamera, edited: true}],
  [
    'an automation with a condition device and an action device',
    {smartType: 'auto', conditions: withDoor, actions: withCamera, edited: true},
  ],
  [
    'an automation with a schedule and an action device',
    {smartType: 'auto', conditions: withSchedule, actions: withCamera, edited: true},
  ],
  [
    'a scene that sets the home mode, which needs no device',
    {smartType: 'scene', recommendSceneType: TemplateType.InternationalArm},
  ],
])('can create %s', (_case, editing) => {
  expect(canBuildAfter(editing)).toBe(true)
})

test.each<[string, Editing]>([
  [
    "a scene that the user hasn't edited, although the server has preselected a device",
    {smartType: 'scene', actions: withCamera, edited: false},
  ],
  [
    'an automation without a selected condition device',
    {smartType: 'auto', conditions: withoutDoor, actions: withCamera, edited: true},
  ],
  [
    'an automation from the home mode template for manual scenes',
    {smartType: 'auto', recommendSceneType: TemplateType.InternationalArm},
  ],
])("can't create %s", (_case, editing) => {
  expect(canBuildAfter(editing)).toBe(false)
})
