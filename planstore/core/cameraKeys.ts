import {session} from '@app/runtime/session'
import type {DeviceRef} from './types'

const NO_PRODUCT = '-1'

/** Returns a key for a camera or lens, with its IDs as received: a product ID of "-1" differs from a missing one. */
export const exactDeviceKey = ({deviceId, channelId, productId}: Partial<DeviceRef>): string =>
  [deviceId, channelId, productId].join('_')

/** Returns a key for a camera. A missing product ID and "-1" are equivalent. */
export const deviceKey = ({deviceId, channelId, productId}: DeviceRef): string =>
  [deviceId, channelId, productId === NO_PRODUCT ? '' : productId].join('_')

/** Returns a key for one lens of a camera, by default the first. Stored payments also refer to cameras by this key. */
export const lensKey = ({deviceId, channelId}: Pick<DeviceRef, 'deviceId' | 'channelId'>): string =>
  `${deviceId}/${channelId || '0'}`

/** Returns a key for a camera that is bound to a plan. The product ID only counts if there is no channel. */
export const boundCameraKey = ({deviceId, channelId, productId}: DeviceRef): string =>
  `${deviceId}_${channelId || productId}`

/** Returns the key of the user's cached data about a camera, with the camera's IDs as received. */
export const userDeviceKey = (device: DeviceRef): string => [exactDeviceKey(device), session.userId].join('_')

/** Like `userDeviceKey`, but a missing channel and channel -1 count as channel 0. */
export function userChannelKey({deviceId, channelId, productId}: DeviceRef): string {
  const hasNoChannel = !channelId || Number(channelId) === -1
  return [deviceId, hasNoChannel ? 0 : channelId, productId, session.userId].join('_')
}
