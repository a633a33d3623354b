import {expect, test} from 'vitest'
import {buildActionGroups, buildConditionGroups, HomeAction} from './templateGroups'

const TURN_OFF_SOCKET = 4
const RECORD_VIDEO = 17
const PERSON_DETECTED = 4

const recorder = {productId: 'p', deviceId: 'a', actionType: RECORD_VIDEO}
const camera = {productId: 'p', deviceId: 'b', actionType: RECORD_VIDEO}

test('lists home mode actions first, in reverse order, then actions with devices, then the others', () => {
  const types = [TURN_OFF_SOCKET, HomeAction.Away, RECORD_VIDEO, HomeAction.Disarmed]
  const groups = buildActionGroups(types, [recorder, camera])
  expect(groups.map(({type}) => type)).toEqual([HomeAction.Disarmed, HomeAction.Away, RECORD_VIDEO, TURN_OFF_SOCKET])
})

test('drops types that this version does not know', () => {
  const typeOfLaterVersion = 99
  expect(buildActionGroups([typeOfLaterVersion], [])).toEqual([])
  expect(buildConditionGroups([typeOfLaterVersion], [])).toEqual([])
})

test('matches types that the server sends as strings', () => {
  const [group] = buildActionGroups(['17'], [{...camera, actionType: '17'}])
  expect(group).toMatchObject({type: RECORD_VIDEO, devices: [{deviceId: 'b'}]})
})

test('selects the devices that the server has preselected', () => {
  const [group] = buildActionGroups([RECORD_VIDEO], [{...recorder, selected: true}, camera])
  expect(group?.selectedDevices).toMatchObject([{deviceId: 'a'}])
})

const firstChannel = {productId: 'p', deviceId: 'a', conditionType: PERSON_DETECTED, channelId: '0'}
const secondChannel = {...firstChannel, channelId: '1'}

test('lists a device once as a condition, because any of its channels can trigger it', () => {
  const otherDevice = {productId: 'p', deviceId: 'b', conditionType: PERSON_DETECTED}
  const [group] = buildConditionGroups([PERSON_DETECTED], [firstChannel, secondChannel, otherDevice])
  expect(group?.devices).toEqual([firstChannel, otherDevice])
})

test('selects the channel that the server has preselected, even if another one stands for the device in the list', () => {
  const preselectedChannel = {...secondChannel, selected: true}
  const [group] = buildConditionGroups([PERSON_DETECTED], [firstChannel, preselectedChannel])
  expect(group).toMatchObject({devices: [firstChannel], selectedDevices: [preselectedChannel]})
})
