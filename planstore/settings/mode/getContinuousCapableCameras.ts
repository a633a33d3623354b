import {exactDeviceKey} from '../../core/cameraKeys'
import {groupLenses} from '../../core/devices'
import type {Device} from '../../core/types'

/** Returns the cameras that support continuous recording, except those shared by other users. */
export const getContinuousCapableCameras = (devices: Device[]): Device[] =>
  groupLenses(devices, 'atFirstLens')
    .filter(({supportCloudAOR, isShare}) => supportCloudAOR && !isShare)
    .map(camera => ({
      ...camera,
      channelId: camera.channelId ?? '',
      productId: camera.productId ?? '',
      key: exactDeviceKey(camera),
    }))
