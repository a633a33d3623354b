import {expect, test} from 'vitest'
import {type BasicDevice, buildDeviceLink} from './buildDeviceLink'

// Links that start with `mv` open a page of the host app, and those with `rn` a page of the device's own plug-in.
// Each ID is passed under its long and its short name.
//
// `goMiddlePage` is the main page of a device without a live view. Devices that have neither open their settings.
test.each<[string, BasicDevice, string]>([
  [
    'an older-generation camera without a product ID',
    {deviceId: 'd', channelNum: 1},
    'mv://media/gotoPreview?deviceId=d&did=d',
  ],
  [
    "a recorder's channel",
    {deviceId: 'd', category: 'NVR', channelId: '0'},
    'mv://media/gotoPreview?channelId=0&deviceId=d&did=d&cid=0',
  ],
  ['a recorder itself', {deviceId: 'd', category: 'NVR', channelNum: 4}, 'mv://device/gotoSetting?deviceId=d&did=d'],
  [
    'a newer-generation camera with a product ID',
    {deviceId: 'd', productId: 'p', channelNum: 1},
    'mv://media/gotoPreview?productId=p&deviceId=d&pid=p&did=d',
  ],
  [
    'a lamp',
    {deviceId: 'd', productId: 'p', channelNum: 0, category: 'Light'},
    'mv://device/goMiddlePage?productId=p&deviceId=d&pid=p&did=d',
  ],
  [
    'a door lock',
    {deviceId: 'd', productId: 'p', category: 'SmartLock', subCategory: 'DoorLock'},
    'mv://device/goMiddlePage?productId=p&deviceId=d&pid=p&did=d',
  ],
  [
    "a lock that isn't a door lock",
    {deviceId: 'd', productId: 'p', category: 'SmartLock', subCategory: 'Safe'},
    'rn://device/gotoSetting?productId=p&deviceId=d&pid=p&did=d',
  ],
])('links to the page of %s', (_case, device, link) => {
  expect(buildDeviceLink(device)).toBe(link)
})
