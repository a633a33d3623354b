import {expect, test} from 'vitest'
import type {ActionItem, DeviceAction} from '../../core/types'
import {getActionPropertiesList, getValidKeys, sortMixAction} from './properties'

test('leaves out technical and empty keys', () => {
  expect(getValidKeys({delay: 1, command: 'x', ptzChn: 1, '': '', motionDetect: 'on'})).toEqual(['motionDetect'])
})

test('sorts keys as strings', () => {
  expect(getValidKeys({'9': '', '10': ''})).toEqual(['10', '9'])
})

test('returns no keys for missing properties', () => {
  expect(getValidKeys(undefined)).toEqual([])
})

test('sorts settings by weight, then by key', () => {
  const exterior = [
    {enumeration: 'b', title: 'B', sortWeight: 1},
    {enumeration: 'a', title: 'A', sortWeight: 1},
  ]
  // `c` has no weight, which counts as 0.
  expect(sortMixAction({a: 1, b: 1, c: 1}, exterior)).toEqual(['c', 'a', 'b'])
})

const createAction = (fields: Partial<DeviceAction>): ActionItem => ({
  entityType: 'DEVICE',
  entityId: 'lamp',
  entityName: 'Lamp',
  properties: {},
  ...fields,
})
/** Returns the code of each setting: its key and value, such as `power_1`, or only the key if the value is empty. */
const getCodes = (actions: ActionItem[]) => getActionPropertiesList(actions).map(({totalKey}) => totalKey)

test('shows an action that runs a scene as one setting, whatever its properties are', () => {
  const action: ActionItem = {entityType: 'SCENE', entityId: '1', entityName: 'Good night', properties: {x: 1}}
  // `actionMap` has this misspelled code.
  expect(getCodes([action])).toEqual(['menualEnable_1'])
})

test('treats the value "{}" as empty', () => {
  expect(getCodes([createAction({properties: {show: '{}'}})])).toEqual(['show'])
})

test('returns only the first six settings of all actions, as scenes show no more icons', () => {
  const actions = [createAction({properties: {a: 1, b: 1, c: 1, d: 1}}), createAction({properties: {e: 1, f: 1, g: 1}})]
  expect(getCodes(actions)).toEqual(['a_1', 'b_1', 'c_1', 'd_1', 'e_1', 'f_1'])
})

const channels = [{channelId: '2', properties: {a: 1, b: 1}}]

test("lists the channels' settings after the device's own", () => {
  const action = createAction({properties: {z: 1}, channelProperties: channels})
  expect(getCodes([action])).toEqual(['z_1', 'a_1', 'b_1'])
})

test("sorts a channel's settings by weight, even if the server sends its ID as a number", () => {
  const channelExterior = JSON.parse('[{"channelId": 2, "exterior": [{"enumeration": "a", "sortWeight": 5}]}]')
  const action = createAction({channelProperties: channels, channelExterior})
  expect(getCodes([action])).toEqual(['b_1', 'a_1'])
})
