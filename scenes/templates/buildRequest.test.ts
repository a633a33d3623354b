import {expect, test} from 'vitest'
import {buildRequest} from './buildRequest'
import {createTemplateDraft} from './templateDraft'
import {buildActionGroups, buildConditionGroups, HomeAction} from './templateGroups'
import {TemplateType} from './templateTypes'

const RECORD_VIDEO = 17
const DOOR_OPENS = 3

const camera = {actionType: RECORD_VIDEO, deviceId: 'c', productId: 'p', channelId: null, selected: true}
const door = {conditionType: DOOR_OPENS, deviceId: 'd', productId: 'q', selected: true}

/** Builds the request for an automation that records a video. Its template also disarms the home. */
function buildDisarmRequest() {
  const recommendSceneType = TemplateType.InternationalScheduledDisarm
  return buildRequest(
    {smartType: 'auto', recommendSceneType, familyId: 'f1'},
    {
      ...createTemplateDraft(recommendSceneType),
      conditions: buildConditionGroups([DOOR_OPENS], [door]),
      actions: buildActionGroups([RECORD_VIDEO], [camera]),
    },
  )
}

test('puts the home mode action first, without a device', () => {
  const {devices} = buildDisarmRequest()
  expect(devices).toHaveLength(2)
  expect(devices[0]).toEqual({actionType: HomeAction.Disarmed})
})

test('sends missing fields of an action device as empty strings, and channel 0 for the whole device', () => {
  expect(buildDisarmRequest().devices[1]).toEqual({
    deviceId: 'c',
    productId: 'p',
    channelId: '0',
    actionType: RECORD_VIDEO,
    parentDeviceId: '',
    parentProductId: '',
    rid: '',
    acid: '',
    ptzChn: '',
    multiView: '',
  })
})

test('sends the condition with its device, and lets the automation run at any time by default', () => {
  expect(buildDisarmRequest()).toMatchObject({
    condDevices: [{deviceId: 'd', productId: 'q', conditionType: DOOR_OPENS}],
    precondition: {effectiveTime: {timeType: '0', week: '0,1,2,3,4,5,6'}},
  })
})
