import {expect, test} from 'vitest'
import {caches} from '../../core/caches'
import {getCachedCameraInfo} from './getCachedCameraInfo'

test.each([
  ['finds a recorder channel under its own name', 'recorder', '3', 'Garden'],
  ['finds a camera that is only listed by its lenses', 'lenses', '0', 'Yard'],
  ["returns nothing for a camera that isn't in any list", 'new', '0', undefined],
])('%s', (_case, deviceId, channelId, name) => {
  const listed = (deviceId: string, channelId: string, deviceName: string) => ({deviceId, channelId, deviceName})
  caches.entryDeviceList.write([
    listed('recorder', '0', 'Front door'),
    listed('recorder', '3', 'Garden'),
    listed('lenses', '2', 'Yard'),
    listed('lenses', '10', 'Yard'),
  ])
  expect(getCachedCameraInfo({deviceId, channelId})?.deviceName).toBe(name)
})
