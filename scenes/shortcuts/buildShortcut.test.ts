import {expect, test} from 'vitest'
import {buildDeviceShortcut, buildFamilyShortcut, canHaveShortcut} from './buildShortcut'
import type {ShortcutDevice} from './shortcutRecords'

const cabin = {familyId: '1002', name: 'Cabin', role: 'member'}
const openDevice = {type: 'openDevice', name: 'Check my device', family: cabin} as const

test('describes the device and its home', () => {
  const device = {deviceId: 'd', productId: 'p', name: 'Yard camera', catalog: 'IPC'}
  expect(buildDeviceShortcut(openDevice, device)).toMatchObject({
    type: 'openDevice',
    invocationPhrase: 'Check my device',
    familyId: '1002',
    ext: {familyName: 'Cabin', deviceId: 'd', productId: 'p', deviceName: 'Yard camera', catalog: 'IPC'},
  })
})

test.each<[string, ShortcutDevice]>([
  ['a camera', {catalog: 'IPC', channelNum: 1}],
  ['a recorder that shows its channels in one view', {catalog: 'nvr', channelNum: 4, multiView: '1'}],
])('opens channel 0 of %s', (_case, device) => {
  expect(buildDeviceShortcut(openDevice, device).ext?.channelId).toBe('0')
})

test.each<[string, ShortcutDevice]>([
  ['a recorder, even if it has a single channel', {catalog: 'nvr', channelNum: 1, multiView: '0'}],
  ['another device with several channels', {catalog: 'IPC', channelNum: 2}],
  ['a device without channels', {catalog: 'IOT', channelNum: 0}],
])('opens no particular channel of %s', (_case, device) => {
  expect(buildDeviceShortcut(openDevice, device).ext).not.toHaveProperty('channelId')
})

test('turns notifications off with `enable`, which other shortcuts lack', () => {
  const turnOffNotifications = buildFamilyShortcut({type: 'disturb', name: 'Disable notifications', family: cabin})
  // The host app expects this misspelled type.
  const playAll = buildFamilyShortcut({type: 'palyAll', name: 'Play all devices', family: cabin})
  expect(turnOffNotifications.ext).toEqual({familyName: 'Cabin', enable: 0})
  expect(playAll.ext).toEqual({familyName: 'Cabin'})
})

test('offers a shortcut to a device if only the access to its second channel is temporary', () => {
  expect(canHaveShortcut({rules: 'live', channelList: [{}, {rules: 'tempAuth'}]})).toBe(true)
})

test.each<[string, ShortcutDevice]>([
  ['the device', {rules: 'live,tempAuth'}],
  ['its first channel', {channelList: [{rules: 'tempAuth'}]}],
])('offers no shortcut to a device if the access to %s is temporary', (_case, device) => {
  expect(canHaveShortcut(device)).toBe(false)
})
