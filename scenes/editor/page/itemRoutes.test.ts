import {expect, test} from 'vitest'
import type {ActionItem, ConditionItem, ExteriorItem} from '../../core/types'
import {actionDestination, conditionDestination, newItemDestination} from './itemRoutes'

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
    "an event that only the app's own table describes",
    door('videoMotion', ''),
    'SelectDeviceTrigger',
    {from: 'EditScene', smartType: 'auto'},
  ],
])('%s is edited on %3$s', (_name, item, route, params) => {
  const destination = conditionDestination(item, 'auto')
  if (!route) return expect(destination).toBeUndefined()
  expect(destination).toMatchObject({route, params})
})

const lamp = {entityType: 'DEVICE', entityId: 'd5', entityName: 'Lamp', productId: 'P5', icon: 'lamp.png'}
test.each<[string, object, object]>([
  [
    'edits a home mode on its own screen',
    {entityType: 'USER', properties: {FAMILY_ARM: 'home'}},
    {route: 'FamilyMode'},
  ],
  ['edits do not disturb on its own screen', {entityType: 'USER', properties: {DND: 'off'}}, {route: 'DNDMode'}],
  [
    'edits an automation on its own screen',
    {entityType: 'AUTO', entityId: 13, entityName: 'Cold', icon: 'w', properties: {automationEnable: '1'}},
    {route: 'AutoExecSceneAction', params: {sceneInfo: {id: 13, name: 'Cold', picture: 'w'}}},
  ],
  [
    "edits a device's setting on the device action screen",
    {...lamp, properties: {on: ''}},
    {route: 'SelectDeviceAction', params: {sceneId: 0}},
  ],
  [
    "edits a device's custom command in the device's own plug-in",
    {...lamp, properties: {show: 'Clean', command: '{}'}},
    {panel: {mk: 'P5-Middle', mn: 'P5', ext: {deviceId: 'd5', cmd: '{}'}}, device: {name: 'Lamp', icon: 'lamp.png'}},
  ],
])('%s', (_name, item, destination) => {
  expect(actionDestination(item as ActionItem, {smartType: 'scene'})).toMatchObject(destination)
})

test('asks the host for a new place, and opens a screen for other kinds', () => {
  const scene = {id: 3, smartType: 'auto'} as const
  expect(newItemDestination({route: 'GEOINTO'}, scene)).toEqual({place: {entityType: 'GEOINTO'}})
  expect(newItemDestination({route: 'SelectDevice', params: {type: 1}}, scene)).toEqual({
    route: 'SelectDevice',
    params: {type: 1, id: 3, smartType: 'auto', from: 'EditScene'},
  })
})
