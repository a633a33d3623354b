import {expect, test} from 'vitest'
import {parseRecords} from '../../core/parseRecord'
import type {ActionItem, DeviceAction} from '../../core/types'
import {withoutProperty} from './withoutProperty'

const lampOn: DeviceAction = {entityType: 'DEVICE', entityId: 'lamp', entityName: 'Lamp', properties: {on: ''}}

test.each([
  ['one setting', {properties: {on: '', brightness: 3}, removed: 'brightness'}],
  [
    'a recording together with its viewing angle',
    {properties: {on: '', recordVideo: 'on', viewAngle: '{}'}, removed: 'recordVideo'},
  ],
  [
    "the text of a device's own plug-in together with its command",
    {properties: {on: '', show: 'Clean', command: '{}'}, removed: 'show'},
  ],
])('removes %s', (_name, {properties, removed}) => {
  expect(withoutProperty({...lampOn, properties}, removed)).toEqual([lampOn])
})

test('removes an action with its last setting', () => {
  expect(withoutProperty(lampOn, 'on')).toEqual([])
})

test('removes a channel with its last setting, even if the server sent its ID as a number', () => {
  const actions = parseRecords<ActionItem>([{...lampOn, channelProperties: [{channelId: 2, properties: {on: ''}}]}])
  expect(actions.flatMap(action => withoutProperty(action, 'on', '2'))).toEqual([{...lampOn, channelProperties: []}])
})

test('changes nothing for an unknown channel', () => {
  expect(withoutProperty(lampOn, 'on', '7')).toEqual([lampOn])
})
