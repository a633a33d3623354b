import {devices} from './devices'

/** Returns the name under which the app shows a sample camera, such as "Camera 14". */
export function getCameraName({deviceId}: {deviceId: string}): string {
  const camera = devices.find(({record}) => record.deviceId === deviceId)
  if (!camera) throw Error(`Unknown camera: ${deviceId}`)
  return camera.record.name
}
