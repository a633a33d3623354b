import {expect, test} from 'vitest'
import {checkSelectedDevices} from './unusedHelpers'

const camera = {deviceId: 'camera', channelId: 0}
test.each<[unknown, boolean, boolean, RegExp]>([
  ['camera', false, true, /^非设备入口进入/],
  ['camera', true, false, /not an array/],
  [undefined, true, true, /^No device list/],
  [[], true, true, /is empty$/],
  [[camera], false, true, /passed$/],
  [[camera, null], false, false, /^Item 2 in the device list is not/],
  [[{...camera, channelId: ''}], false, false, /^Item 1 .* required field channelId, or/],
])('the camera list %j (force: %s) is valid: %s', (devices, force, isValid, message) => {
  expect(checkSelectedDevices(devices, force)).toEqual({isValid, message: expect.stringMatching(message)})
})
