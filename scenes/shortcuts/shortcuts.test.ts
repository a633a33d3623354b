import {expect, test} from 'vitest'
import {parseScene} from '../core/parseScene'
import {buildDeviceShortcut, buildFamilyShortcut, canHaveShortcut} from './buildShortcut'
import type {ShortcutDevice} from './shortcutRecords'
import {mergeSceneStates, mergeShortcuts, withFamilyName} from './shortcutStates'

const family = {familyId: '1002', name: 'Cabin', role: 'member'}

test.each<[string, ShortcutDevice, string | undefined]>([
  ['a camera', {catalog: 'IPC', channelNum: 1}, '0'],
  ['a recorder', {catalog: 'nvr', channelNum: 4, multiView: '0'}, undefined],
  ['a recorder that shows its channels in one view', {catalog: 'nvr', channelNum: 4, multiView: '1'}, '0'],
  ['a device with several channels', {catalog: 'IPC', channelNum: 2}, undefined],
  ['a device without a channel', {catalog: 'IOT', channelNum: 0}, undefined],
])('%s opens with channelId %s', (_case, device, channelId) => {
  const shortcut = buildDeviceShortcut(
    {type: 'openDevice', name: 'Check', family},
    {...device, deviceId: 'd', name: 'It'},
  )
  expect(shortcut).toMatchObject({familyId: '1002', ext: {familyName: 'Cabin', deviceId: 'd', deviceName: 'It'}})
  expect(shortcut.ext?.channelId).toBe(channelId)
})

test('sets `enable` only in the shortcut that turns notifications off', () => {
  const extOf = (type: 'disturb' | 'palyAll') => buildFamilyShortcut({type, name: 'Say it', family}).ext
  expect(extOf('disturb')).toEqual({familyName: 'Cabin', enable: 0})
  expect(extOf('palyAll')).toEqual({familyName: 'Cabin'})
})

test.each<[ShortcutDevice, boolean]>([
  [{rules: 'live,tempAuth'}, false],
  [{channelList: [{rules: 'tempAuth'}]}, false],
  [{rules: 'live', channelList: [{}, {rules: 'tempAuth'}]}, true],
])('offers a shortcut unless access to the device or its first channel is temporary: %j', (device, offered) => {
  expect(canHaveShortcut(device)).toBe(offered)
})

test('updates scenes by string or numeric ID, and keeps the state of scenes missing from the response', () => {
  const scenes = [
    {...parseScene({id: 12, name: 'Night'})},
    {...parseScene({id: 13, name: 'Day'}), exist: '1', invocationPhrase: 'Wake up'},
  ]
  const merged = mergeSceneStates(scenes, [
    {sceneId: '12', exist: 1, invocationPhrase: 'Sleep well'},
    {sceneId: '99', exist: '1'},
  ])
  expect(merged).toMatchObject([
    {exist: 1, invocationPhrase: 'Sleep well'},
    {exist: '1', invocationPhrase: 'Wake up'},
  ])
})

test('keeps fields missing from the response, and shows the current name of the home', () => {
  const first = mergeShortcuts({}, [
    {type: 'palyAll', exist: '1', familyId: '1002', invocationPhrase: 'Play', ext: {familyName: 'Old name'}},
  ])
  const {palyAll = {}} = mergeShortcuts(first, [{type: 'palyAll', invocationPhrase: 'Show me'}])
  expect(withFamilyName(palyAll, [family])).toMatchObject({invocationPhrase: 'Show me', ext: {familyName: 'Cabin'}})
  expect(withFamilyName(palyAll, []).ext?.familyName).toBe('')
})
