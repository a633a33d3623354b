import {describe, expect, test} from 'vitest'
import {ShowType} from '../../common/device/showType'
import type {ActionItem, DeviceAction, DeviceCondition, ExteriorItem} from '../../core/types'
import {getActionDestination, getConditionDestination, getNewItemDestination} from './itemDestinations'

describe('a trigger', () => {
  /** Creates a trigger of a door sensor, with the display data stored with it. */
  const createTrigger = (key: string, value: string, exterior?: Partial<ExteriorItem>): DeviceCondition => ({
    entityType: 'DEVICE',
    entityId: 'sensor',
    entityName: 'Door',
    chnId: '10',
    properties: {[key]: value},
    exterior: exterior && [{enumeration: key, title: '', ...exterior}],
  })
  const slider: Partial<ExteriorItem> = {
    showType: ShowType.Comparison,
    range: [0, 1000],
    step: 10,
    multiple: 10,
    unit: '%',
  }

  // `list` is the range that is selected when the screen opens.
  test.each([
    [
      'an event',
      createTrigger('open', '', {showType: ShowType.NoValue}),
      {route: 'SelectDeviceTrigger', params: {msgType: 'open', chnId: '10', from: 'EditScene', smartType: 'auto'}},
    ],
    [
      'an event without display data',
      createTrigger('videoMotion', ''),
      {route: 'SelectDeviceTrigger', params: {msgType: 'videoMotion'}},
    ],
    [
      'one of several values',
      createTrigger('zone', 'left', {showType: ShowType.List}),
      {route: 'SelectEnumeration', params: {properties: {zone: 'left'}}},
    ],
    [
      'a duration',
      createTrigger('left', '60', {showType: ShowType.Duration}),
      {route: 'SelectTime', params: {deviceInfo: {deviceId: 'sensor', name: 'Door'}}},
    ],
    [
      'a value above a limit',
      createTrigger('lux', '{"value":200,"rule":">"}', slider),
      {route: 'SelectTabSlider', params: {list: [200, 1000], rule: '>'}},
    ],
    [
      'a value below a limit',
      createTrigger('lux', '{"value":200,"rule":"<"}', slider),
      {route: 'SelectTabSlider', params: {list: [0, 200], unit: '%'}},
    ],
    [
      'a temperature',
      createTrigger('tempe_current', '{"min":20,"max":28,"rule":"in"}', {showType: ShowType.Values}),
      {route: 'SelectRange', params: {list: [20, 28], range: [-10, 55], unit: '°C', type: 'temperature'}},
    ],
    [
      'an invalid humidity, replaced by the full range',
      createTrigger('humidity_current', 'x'),
      {route: 'SelectRange', params: {list: [0, 90], type: 'humidity'}},
    ],
  ])('is edited on the screen for its kind: %s', (_kind, trigger, destination) => {
    expect(getConditionDestination(trigger, 'auto')).toMatchObject(destination)
  })

  test("can't be edited if its show type is only for actions", () => {
    const trigger = createTrigger('x', '', {showType: ShowType.Slider})
    expect(getConditionDestination(trigger, 'auto')).toBeUndefined()
  })
})

describe('an action', () => {
  const lamp: DeviceAction = {
    entityType: 'DEVICE',
    entityId: 'lamp',
    entityName: 'Lamp',
    productId: 'P5',
    icon: 'lamp.png',
    properties: {on: ''},
  }
  const pluginAction: DeviceAction = {...lamp, properties: {show: 'Blink twice', command: '{}'}}

  test.each<[string, ActionItem, object]>([
    ['the home mode', {entityType: 'USER', entityId: '', properties: {FAMILY_ARM: 'home'}}, {route: 'FamilyMode'}],
    ['Do Not Disturb', {entityType: 'USER', entityId: '', properties: {DND: 'off'}}, {route: 'DNDMode'}],
    [
      'an automation',
      {entityType: 'AUTO', entityId: 13, entityName: 'Cold', icon: 'snow', properties: {automationEnable: '1'}},
      {route: 'AutoExecSceneAction', params: {sceneInfo: {id: 13, name: 'Cold', picture: 'snow'}}},
    ],
    ['a device', lamp, {route: 'SelectDeviceAction', params: {sceneId: 0}}],
    ['a device with its own plug-in', pluginAction, {pluginAction}],
  ])('is edited on the screen for what it changes: %s', (_target, action, destination) => {
    expect(getActionDestination(action, {smartType: 'scene'})).toMatchObject(destination)
  })
})

describe('a new condition', () => {
  const automation = {id: 3, smartType: 'auto'} as const

  test('about a place is created in the host app', () => {
    expect(getNewItemDestination({route: 'GEOINTO'}, automation)).toEqual({place: {entityType: 'GEOINTO'}})
  })

  test('about a device is created on a screen that knows the automation', () => {
    expect(getNewItemDestination({route: 'SelectDevice', params: {type: 1}}, automation)).toEqual({
      route: 'SelectDevice',
      params: {type: 1, id: 3, smartType: 'auto', from: 'EditScene'},
    })
  })
})
