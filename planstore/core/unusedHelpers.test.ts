import {expect, test} from 'vitest'
import {checkSelectedDevices} from './unusedHelpers'

const camera = {deviceId: 'camera', channelId: 0}

test.each<[string, {devices: unknown; force?: boolean; isValid: boolean; message: RegExp}]>([
  ['a list of cameras', {devices: [camera], isValid: true, message: /passed$/}],
  // Without `force`, only a list with entries is checked. The message means "not opened from a camera, check passed".
  ['a string instead of a list', {devices: 'camera', isValid: true, message: /^非设备入口进入/}],
  [
    'a string instead of a list, with `force`',
    {devices: 'camera', force: true, isValid: false, message: /not an array/},
  ],
  ['a missing list, with `force`', {devices: undefined, force: true, isValid: true, message: /^No device list/}],
  ['an empty list, with `force`', {devices: [], force: true, isValid: true, message: /is empty$/}],
  ['a list with null', {devices: [camera, null], isValid: false, message: /^Item 2 in the device list is not/}],
  [
    'a camera without a channel',
    {devices: [{...camera, channelId: ''}], isValid: false, message: /^Item 1 .* required field channelId, or/},
  ],
])('checks the selected cameras: %s', (_case, {devices, force, isValid, message}) => {
  expect(checkSelectedDevices(devices, force)).toEqual({isValid, message: expect.stringMatching(message)})
})
