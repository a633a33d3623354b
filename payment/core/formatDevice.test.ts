import {expect, test} from 'vitest'
import {formatDevice} from './formatDevice'

test('keeps the IDs of a device', () => {
  const device = {deviceId: 'recorder', channelId: '10', productId: 'p', isMultiCamera: true}
  expect(formatDevice(device)).toEqual(device)
})

test('uses channel 0 and no product by default', () => {
  const NO_PRODUCT = '-1'
  const device = {deviceId: 'camera', channelId: '', productId: NO_PRODUCT}
  expect(formatDevice(device)).toEqual({deviceId: 'camera', channelId: '0'})
})

test.each([[undefined], [{deviceId: ''}]])('returns undefined for a device without an ID: %j', device => {
  expect(formatDevice(device)).toBeUndefined()
})
