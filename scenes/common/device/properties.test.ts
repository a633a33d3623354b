import {session} from '@app/runtime/session'
import {beforeAll, expect, test} from 'vitest'
import type {ActionItem, ExteriorItem} from '../../core/types'
import {actionPicture, scenePicture} from '../scene/scenePicture'
import {actionLine} from './actionLine'
import {getActionPropertiesList, getValidKeys, sortMixAction} from './properties'

beforeAll(() => {
  Object.assign(session, {frontResourceHost: 'front.example', appid: '70'})
})

const shown = (enumeration: string, more: Partial<ExteriorItem> = {}): ExteriorItem => ({
  enumeration,
  title: enumeration,
  ...more,
})
const device = (properties: object, more: object = {}) =>
  ({entityType: 'DEVICE', entityId: 'd1', entityName: 'Lamp', properties, ...more}) as ActionItem

test('technical keys never name a condition or an action', () => {
  expect(getValidKeys({delay: 1, command: 'x', ptzChn: 1, '9': '', '10': '', '': ''})).toEqual(['10', '9'])
  expect(getValidKeys(undefined)).toEqual([])
})

test('settings stand by weight, then by their keys', () => {
  const exterior = [shown('b', {sortWeight: 1}), shown('a', {sortWeight: 1})]
  expect(sortMixAction({a: 1, b: 1, c: 1}, exterior)).toEqual(['c', 'a', 'b'])
})

test.each<[string, ActionItem[], string[]]>([
  ['a scene to run is one setting', [{...device({x: 1}), entityType: 'SCENE'} as ActionItem], ['menualEnable_1']],
  ['a value of "{}" counts as none', [device({show: '{}', motionDetect: 'on'})], ['motionDetect_on', 'show']],
  [
    'six settings at most',
    [device({a: 1, b: 1, c: 1, d: 1, delay: 5}), device({e: 1, f: 1, g: 1})],
    ['a_1', 'b_1', 'c_1', 'd_1', 'e_1', 'f_1'],
  ],
  [
    "channels follow their device; a channel's id may be a number",
    [
      device(
        {z: 1},
        {
          channelProperties: [{channelId: '2', properties: {a: 1, b: 1}}],
          channelExterior: [{channelId: 2, channelName: 'Yard', exterior: [shown('a', {sortWeight: 5})]}],
        },
      ),
    ],
    ['z_1', 'b_1', 'a_1'],
  ],
])('%s', (_case, actions, keys) => {
  expect(getActionPropertiesList(actions).map(({totalKey}) => totalKey)).toEqual(keys)
})

const file = (source: {uri: string} | undefined) => source?.uri.split('/').at(-1)

test.each([
  [
    "the set's picture goes first",
    {iconIdentifier: 'smart_icon_on', icon: 'https://x.example/a.png'},
    'smart_icon_on@2x.png',
  ],
  ["else the description's address", {iconIdentifier: 'unknown', icon: 'https://x.example/a.png'}, 'a.png'],
  ['else what the code stands for', {}, 'smart_icon_yinsi_off@2x.png'],
])('picture of a setting: %s', (_case, given, expected) => {
  expect(file(actionPicture({key: '13100', totalKey: '13100_1', ...given}))).toBe(expected)
})

test('a code that nobody knows has neither text nor picture', () => {
  expect(actionLine({key: 'nobody', value: 'on'})).toEqual({text: '', picture: undefined})
})

test("what was set in a device's own plug-in is shown in its words", () => {
  const {text, picture} = actionLine({key: 'show', value: 'Clean the kitchen'})
  expect([text, file(picture)]).toEqual(['Clean the kitchen', 'smart_icon_transfer@2x.png'])
})

test.each([
  ['smart_mode_night', 'smart_mode_night.png'],
  ['home_control_icon_yingyin', 'smart_mode_custom_movie.png'],
  ['', 'smart_mode_home.png'],
  ['gone', 'smart_mode_home.png'],
])('a scene with the picture "%s"', (picture, expected) => {
  expect(file(scenePicture(picture))).toBe(expected)
})
