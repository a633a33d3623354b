import {devices} from '../../cloud/household/devices'

export interface Camera {
  name: string
  /** As the app names it to the views on its pages. */
  ids: {deviceId: string; channelId: string; productId: string}
}

/** The household's cameras and recorders. */
export const cameras: Camera[] = devices
  .filter(({catalog}) => catalog === 'IPC' || catalog === 'NVR')
  .map(({record: {name, deviceId, channelId, productId}}) => ({
    name,
    ids: {deviceId, channelId: String(channelId), productId},
  }))
