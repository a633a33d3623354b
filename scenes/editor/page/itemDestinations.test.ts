import {expect, test} from 'vitest'
import type {ActionItem, ConditionItem, ExteriorItem} from '../../core/types'
import {getActionDestination, getConditionDestination, getNewItemDestination} from './itemDestinations'

const door = (key: string, value: string, exterior?: Partial<ExteriorItem>) =>
  ({
    entityType: 'DEVICE',
    entityId: 'd1',
    entityName: 'Door',
    chnId: '10',
    properties: {[key]: value},
    exterior: exterior && [{enumeration: key, title: '', ...exterior}],
  }) as ConditionItem
const slider = {showType: 3, range: [0, 1000] as [number, number], step: 10, multiple: 10, unit: '%'}

test.each<[string, ConditionItem, string | undefined, object]>([
  ['an event', door('open', '', {showType: 0}), 'SelectDeviceTrigger', {msgType: 'open', chnId: '10'}],
  ['an enumeration', door('zone', 'left', {showType: 1}), 'SelectEnumeration', {properties: {zone: 'left'}}],
  ['a duration', door('left', '60', {showType: 2}), 'SelectTime', {deviceInfo: {deviceId: 'd1', name: 'Door'}}],
  [
    'a value above a threshold',
    door('lux', '{"value":200,"rule":">"}', slider),
    'SelectTabSlider',
    {list: [200, 1000], rule: '>'},
  ],
  [
    'a value below a threshold',
    door('lux', '{"value":200,"rule":"<"}', slider),
    'SelectTabSlider',
    {list: [0, 200], unit: '%'},
  ],
  ['a type without an edit screen', door('x', '', {showType: 4}), undefined, {}],
  [
    'a temperature',
    door('tempe_current', '{"min":20,"max":28,"rule":"in"}', {showType: -1}),
    'SelectRange',
    {list: [20, 28], range: [-10, 55], unit: '°C', type: 'temperature'},
  ],
  ['an invalid humidity', door('humidity_current', 'x'), 'SelectRange', {list: [0, 90], type: 'humidity'}],
  [
    'an event that only `actionMap` describes',
    door('videoMotion', ''),
    'SelectDeviceTrigger',
    {from: 'EditScene', smartType: 'auto'},
  ],
])('%s is edited on $2', (_name, item, route, params) => {
  const destination = getConditionDestination(item, 'auto')
  if (!route) return expect(destination).toBeUndefined()
  expect(destination).toMatchObject({route, params})
})

const lamp = {entityType: 'DEVICE', entityId: 'd5', entityName: 'Lamp', productId: 'P5', icon: 'lamp.png'}
test.each<[string, object, object]>([
  [
    'edits a home mode action on `FamilyMode`',
    {entityType: 'USER', properties: {FAMILY_ARM: 'home'}},
    {route: 'FamilyMode'},
  ],
  ['edits a Do Not Disturb action on `DNDMode`', {entityType: 'USER', properties: {DND: 'off'}}, {route: 'DNDMode'}],
  [
    'edits an automation action on `AutoExecSceneAction`',
    {entityType: 'AUTO', entityId: 13, entityName: 'Cold', icon: 'w', properties: {automationEnable: '1'}},
    {route: 'AutoExecSceneAction', params: {sceneInfo: {id: 13, name: 'Cold', picture: 'w'}}},
  ],
  [
    'edits a device action on `SelectDeviceAction`',
    {...lamp, properties: {on: ''}},
    {route: 'SelectDeviceAction', params: {sceneId: 0}},
  ],
  [
    "edits a device's custom command in the device's own plug-in",
    {...lamp, properties: {show: 'Clean', command: '{}'}},
    {panel: {mk: 'P5-Middle', mn: 'P5', ext: {deviceId: 'd5', cmd: '{}'}}, device: {name: 'Lamp', icon: 'lamp.png'}},
  ],
])('%s', (_name, item, destination) => {
  expect(getActionDestination(item as ActionItem, {smartType: 'scene'})).toMatchObject(destination)
})

test('asks the host for the place of a new geofence, and opens a screen for other conditions', () => {
  const scene = {id: 3, smartType: 'auto'} as const
  expect(getNewItemDestination({route: 'GEOINTO'}, scene)).toEqual({place: {entityType: 'GEOINTO'}})
  expect(getNewItemDestination({route: 'SelectDevice', params: {type: 1}}, scene)).toEqual({
    route: 'SelectDevice',
    params: {type: 1, id: 3, smartType: 'auto', from: 'EditScene'},
  })
})
