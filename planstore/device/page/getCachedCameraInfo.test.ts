import {expect, test} from 'vitest'
import {caches} from '../../core/caches'
import {getCachedCameraInfo} from './getCachedCameraInfo'

const cachedCameras = [
  {deviceId: 'recorder', channelId: '0', deviceName: 'Front door'},
  {deviceId: 'recorder', channelId: '3', deviceName: 'Garden'},
  {deviceId: 'twoLenses', channelId: '2', deviceName: 'Yard'},
  {deviceId: 'twoLenses', channelId: '10', deviceName: 'Yard'},
]

test.each([
  ["finds a recorder's channel under its own name", {camera: {deviceId: 'recorder', channelId: '3'}, name: 'Garden'}],
  [
    'finds a camera by another lens if the requested one is not cached',
    {camera: {deviceId: 'twoLenses', channelId: '0'}, name: 'Yard'},
  ],
  ["returns nothing for a camera that isn't cached", {camera: {deviceId: 'new', channelId: '0'}, name: undefined}],
])('%s', (_case, {camera, name}) => {
  caches.entryDeviceList.write(cachedCameras)
  expect(getCachedCameraInfo(camera)?.deviceName).toBe(name)
})
