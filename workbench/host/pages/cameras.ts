import {devices} from '../../cloud/household/devices'

export interface Camera {
  name: string
  /** IDs that the host app passes to the views on its pages to identify the camera. */
  ids: {deviceId: string; channelId: string; productId: string}
}

/** All cameras and recorders in the user's homes. */
export const cameras: Camera[] = devices
  .filter(({catalog}) => catalog === 'IPC' || catalog === 'NVR')
  .map(({record: {name, deviceId, channelId, productId}}) => ({
    name,
    ids: {deviceId, channelId: String(channelId), productId},
  }))
