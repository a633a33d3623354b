import {describe, expect, test} from 'vitest'
import {ShowType} from '../../common/device/showType'
import {parseCapabilities} from './capabilities'
import {getInitialProperties, getValueScreen, isChosenKey} from './triggerChoice'

const deviceInfo = {deviceId: 'recorder', chnId: '2'}

/** Returns the screen for the value of a trigger, as described by the server. */
function getScreenFor(trigger: {msgType: string; [field: string]: unknown}) {
  const [capability] = parseCapabilities({item: [trigger]}, 'trigger').items
  if (!capability) throw new Error('The trigger was dropped')
  const properties = getInitialProperties(trigger.msgType, {rule: 'in'})
  return getValueScreen(capability, properties, {from: 'EditScene', smartType: 'auto', deviceInfo})
}

describe('the screen for the value of a trigger', () => {
  test.each([
    [
      'a list of values',
      {msgType: 'zone', showType: ShowType.List, entityType: 'CONTINUOUSEVENT'},
      {route: 'SelectEnumeration', params: {msgType: 'zone', entityType: 'CONTINUOUSEVENT'}},
    ],
    [
      'a duration',
      {msgType: 'open', showType: ShowType.Duration, title: 'Left open'},
      {route: 'SelectTime', params: {deviceInfo: {exterior: [{title: 'Left open', enumeration: 'open'}]}}},
    ],
    // `list` is the range of values that trigger the scene. For a number, it initially ends at the midpoint.
    [
      'a number',
      {msgType: 'level', showType: ShowType.Comparison, range: ['10', '30']},
      {route: 'SelectTabSlider', params: {list: [10, 20], multiple: 1}},
    ],
    [
      'a number whose range has its midpoint between two steps',
      {msgType: 'level', showType: ShowType.Comparison, range: [10, 1000], step: 10},
      {route: 'SelectTabSlider', params: {list: [10, 510]}},
    ],
    [
      'a number without a range',
      {msgType: 'level', showType: ShowType.Comparison},
      {route: 'SelectTabSlider', params: {list: [0, 0]}},
    ],
    // The ranges of temperature and humidity are built into the app.
    [
      'a temperature',
      {msgType: 'tempe_current', showType: ShowType.Values},
      {route: 'SelectRange', params: {list: [25, 55], range: [-10, 55], type: 'temperature'}},
    ],
    [
      'a humidity',
      {msgType: 'humidity_current', showType: ShowType.AppValues},
      {route: 'SelectRange', params: {list: [65, 90], range: [0, 90], unit: '%'}},
    ],
  ])('fits %s', (_case, trigger, screen) => {
    expect(getScreenFor(trigger)).toMatchObject(screen)
  })

  test.each([
    ['a list of values', {msgType: 'zone', showType: ShowType.List}],
    ['a duration', {msgType: 'open', showType: ShowType.Duration}],
    ['a number', {msgType: 'level', showType: ShowType.Comparison}],
    ['a temperature', {msgType: 'tempe_current', showType: ShowType.Values}],
  ])("gets the device's channel for %s", (_case, trigger) => {
    expect(getScreenFor(trigger)).toMatchObject({params: {deviceInfo}})
  })

  test.each([
    ['an event', {msgType: 'human', showType: ShowType.NoValue}],
    ['an event with the same show type as a temperature', {msgType: 'videoMotion', showType: ShowType.Values}],
    ['a temperature alarm without a value', {msgType: 'tempe_current', showType: ShowType.NoValue}],
  ])("isn't needed for %s", (_case, trigger) => {
    expect(getScreenFor(trigger)).toBeUndefined()
  })
})

describe("an event's row", () => {
  test.each([
    ['its event is selected', {row: '32000', selected: '32000'}],
    ['its event is selected without a sub-code', {row: '32000|1', selected: '32000'}],
    ['its event is selected with another sub-code', {row: '32000|1', selected: '32000|2'}],
  ])('is selected if %s', (_case, {row, selected}) => {
    expect(isChosenKey(row, {[selected]: ''})).toBe(true)
  })

  test.each([
    ['has no sub-code, but the selected event does', {row: '32000', properties: {'32000|1': ''}}],
    ['has a sub-code, but no event is selected', {row: '32000|1', properties: {}}],
  ])("isn't selected if it %s", (_case, {row, properties}) => {
    expect(isChosenKey(row, properties)).toBe(false)
  })
})
