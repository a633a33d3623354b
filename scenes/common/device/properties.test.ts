import {session} from '@app/runtime/session'
import {beforeAll, expect, test} from 'vitest'
import type {ActionItem, ExteriorItem} from '../../core/types'
import {getActionIcon, getSceneImage} from '../scene/getSceneImage'
import {formatActionSetting} from './formatActionSetting'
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

test('leaves out technical keys', () => {
  expect(getValidKeys({delay: 1, command: 'x', ptzChn: 1, '9': '', '10': '', '': ''})).toEqual(['10', '9'])
  expect(getValidKeys(undefined)).toEqual([])
})

test('sorts settings by weight, then by key', () => {
  const exterior = [shown('b', {sortWeight: 1}), shown('a', {sortWeight: 1})]
  expect(sortMixAction({a: 1, b: 1, c: 1}, exterior)).toEqual(['c', 'a', 'b'])
})

test.each<[string, ActionItem[], string[]]>([
  [
    'shows an action that runs a scene as one setting',
    [{...device({x: 1}), entityType: 'SCENE'} as ActionItem],
    ['menualEnable_1'],
  ],
  ['treats the value "{}" as empty', [device({show: '{}', motionDetect: 'on'})], ['motionDetect_on', 'show']],
  [
    'returns at most six settings',
    [device({a: 1, b: 1, c: 1, d: 1, delay: 5}), device({e: 1, f: 1, g: 1})],
    ['a_1', 'b_1', 'c_1', 'd_1', 'e_1', 'f_1'],
  ],
  [
    "lists the channels' settings after the device's own, matching string and numeric channel IDs",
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
    'prefers the image named by `iconIdentifier`',
    {iconIdentifier: 'smart_icon_on', icon: 'https://x.example/a.png'},
    'smart_icon_on@2x.png',
  ],
  ['falls back to the URL in `icon`', {iconIdentifier: 'unknown', icon: 'https://x.example/a.png'}, 'a.png'],
  ['falls back to the image for the code', {}, 'smart_icon_yinsi_off@2x.png'],
])('image of a setting: %s', (_case, given, expected) => {
  expect(file(getActionIcon({key: '13100', totalKey: '13100_1', ...given}))).toBe(expected)
})

test('returns no text and no image for an unknown code', () => {
  expect(formatActionSetting({key: 'nobody', value: 'on'})).toEqual({text: '', image: undefined})
})

test("shows the text of a setting made in a device's own plug-in", () => {
  const {text, image} = formatActionSetting({key: 'show', value: 'Clean the kitchen'})
  expect([text, file(image)]).toEqual(['Clean the kitchen', 'smart_icon_transfer@2x.png'])
})

test.each([
  ['smart_mode_night', 'smart_mode_night.png'],
  ['home_control_icon_yingyin', 'smart_mode_custom_movie.png'],
  ['', 'smart_mode_home.png'],
  ['gone', 'smart_mode_home.png'],
])('finds the image of a scene with the icon "%s"', (picture, expected) => {
  expect(file(getSceneImage(picture))).toBe(expected)
})
