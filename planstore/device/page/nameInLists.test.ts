import {expect, test} from 'vitest'
import {caches} from '../../core/caches'
import {nameInLists} from './nameInLists'

test.each([
  ['a channel of a recorder has a name of its own', 'recorder', '3', 'Garden'],
  ['the whole of a camera is called as its lenses', 'lenses', '0', 'Yard'],
  ['a camera that no list knows', 'new', '0', undefined],
])('%s', (_case, deviceId, channelId, name) => {
  const listed = (deviceId: string, channelId: string, deviceName: string) => ({deviceId, channelId, deviceName})
  caches.entryDeviceList.write(undefined, [
    listed('recorder', '0', 'Front door'),
    listed('recorder', '3', 'Garden'),
    listed('lenses', '2', 'Yard'),
    listed('lenses', '10', 'Yard'),
  ])
  expect(nameInLists({deviceId, channelId})?.deviceName).toBe(name)
})
