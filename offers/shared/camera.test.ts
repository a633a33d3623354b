import {expect, test} from 'vitest'
import {toCamera} from './camera'

test.each([
  ['a numeric channel', {deviceId: 'camera1', channelId: 0, productId: 'p'}, {channelId: '0', productId: 'p'}],
  ['"-1" for no product', {deviceId: 'camera1', channelId: '0', productId: '-1'}, {channelId: '0', productId: ''}],
  ['only a device ID', {deviceId: 'camera1'}, {channelId: '', productId: ''}],
])("normalizes a camera's IDs if the host sends %s", (_case, sent, expected) => {
  expect(toCamera(sent)).toEqual({deviceId: 'camera1', ...expected})
})
