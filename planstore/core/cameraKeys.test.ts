import {session} from '@app/runtime/session'
import {beforeEach, expect, test} from 'vitest'
import {boundCameraKey, deviceKey, exactDeviceKey, lensKey, userChannelKey, userDeviceKey} from './cameraKeys'

beforeEach(() => {
  Object.assign(session, {userId: '42'})
})

test.each([
  {getKey: exactDeviceKey, withoutChannel: 'c__p', withPlaceholders: 'c_-1_-1'},
  {getKey: deviceKey, withoutChannel: 'c__p', withPlaceholders: 'c_-1_'},
  {getKey: lensKey, withoutChannel: 'c/0', withPlaceholders: 'c/-1'},
  {getKey: boundCameraKey, withoutChannel: 'c_p', withPlaceholders: 'c_-1'},
  {getKey: userDeviceKey, withoutChannel: 'c__p_42', withPlaceholders: 'c_-1_-1_42'},
  {getKey: userChannelKey, withoutChannel: 'c_0_p_42', withPlaceholders: 'c_0_-1_42'},
])('$getKey.name keeps its format, because keys are stored', ({getKey, withoutChannel, withPlaceholders}) => {
  expect(getKey({deviceId: 'c', productId: 'p'})).toBe(withoutChannel)
  expect(getKey({deviceId: 'c', channelId: '-1', productId: '-1'})).toBe(withPlaceholders)
})
