import {groupLenses} from '../../core/devices'
import type {Device} from '../../core/types'

/** Returns the cameras that support continuous recording, except those shared by other users. */
export const getContinuousCapableCameras = (devices: Device[]): Device[] =>
  groupLenses(devices, 'inPlace')
    .filter(({supportCloudAOR, isShare}) => supportCloudAOR && !isShare)
    .map(({deviceId, channelId, productId, ...camera}) => ({
      ...camera,
      deviceId,
      channelId: channelId ?? '',
      productId: productId ?? '',
      key: [deviceId, channelId, productId].join('_'),
    }))
