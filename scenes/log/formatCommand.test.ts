import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {PropertyCode} from '@app/workbench/cloud/household/propertyCode'
import {beforeAll, expect, test} from 'vitest'
import {ShowType} from '../common/device/showType'
import {ExecuteStatus} from '../core/executeStatus'
import {getImageSource} from '../core/images'
import type {ExteriorItem, Properties} from '../core/types'
import {formatCommand} from './formatCommand'
import type {RunAction, RunCommand} from './runLog'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

/** The device's own description of turning a lamp off. The app has another text and another icon for it. */
const describeLampOff = (showType: number): ExteriorItem => ({
  enumeration: PropertyCode.Power,
  title: 'Lamp off',
  icon: 'smart_icon_on',
  showType,
})
const lampOff = {[PropertyCode.Power]: 'off'}

interface Case {
  action?: Partial<RunAction>
  properties: Properties
  text: string
  icon: string
}

test.each<[string, Case]>([
  [
    'the device has a text for it',
    {
      action: {exterior: [describeLampOff(ShowType.DescribedValues)]},
      properties: lampOff,
      text: 'Lamp off',
      icon: 'smart_icon_on',
    },
  ],
  [
    'its `showType` prefers the text of the app',
    {
      action: {exterior: [describeLampOff(ShowType.Values)]},
      properties: lampOff,
      text: 'Turn off',
      icon: 'smart_icon_off',
    },
  ],
  [
    'its `showType` prefers the text of the app, but only the device has one',
    {
      action: {exterior: [{...describeLampOff(ShowType.Values), enumeration: 'cmd-CloudArmed', title: 'Guard'}]},
      properties: {'cmd-CloudArmed': 'on'},
      text: 'Guard',
      icon: 'smart_icon_on',
    },
  ],
  // `delay` accompanies a setting, but has no line of its own.
  [
    'it has no value, which the server sends as "{}"',
    {properties: {[PropertyCode.Siren]: '{}', delay: 3}, text: 'Turn on Siren', icon: 'smart_icon_alarm'},
  ],
  [
    'it has no value, which the server sends as an empty string',
    {properties: {[PropertyCode.Siren]: ''}, text: 'Turn on Siren', icon: 'smart_icon_alarm'},
  ],
  [
    "it was set in the device's own plug-in",
    {properties: {show: 'Clean the hall'}, text: 'Clean the hall', icon: 'smart_icon_transfer'},
  ],
  [
    'do not disturb is turned on',
    {action: {entityType: 'USER'}, properties: {DND: 'on'}, text: 'Enable', icon: 'smart_icon_enable'},
  ],
  [
    'an automation is switched off',
    {action: {entityType: 'AUTO'}, properties: {automationEnable: 0}, text: 'Disable', icon: 'smart_icon_disable'},
  ],
  [
    'a scene is run',
    {
      action: {entityType: 'SCENE'},
      properties: {any: 1},
      text: 'Perform this manual scene.',
      icon: 'smart_icon_manual',
    },
  ],
])('describes a command when %s', (_case, {action, properties, text, icon}) => {
  expect(format({properties}, action)).toEqual([{text, image: getImageSource(icon)}])
})

test("prefers the server's own text", () => {
  expect(format({actionName: 'Siren', properties: {[PropertyCode.Siren]: ''}})).toEqual([{text: 'Siren'}])
})

test('returns no lines for a command without properties', () => {
  expect(format({})).toEqual([])
})

const format = (command: Partial<RunCommand>, action: Partial<RunAction> = {}) =>
  formatCommand(
    {entityType: 'DEVICE', exterior: [], cmdProperties: [], ...action},
    {status: ExecuteStatus.Done, ...command},
  )
