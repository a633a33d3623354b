import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {caches, getCachedPlans} from '../../core/caches'
import {lensKey} from '../../core/cameraKeys'
import {parseRecords} from '../../core/records/fields'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {StatusDevice} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'

/** Returns a camera's name and image from the cached camera lists and plans of the user. */
export function getCachedCameraInfo(
  device: DeviceRef,
): Pick<StatusDevice, 'deviceName' | 'deviceModelPic'> | undefined {
  const camerasOfHub = caches.servicePlanHubDevicePageCache.read()?.devices
  const camerasForSale = caches.entryDeviceList.read()
  const camerasOfPlans = getCachedPlans().map(plan => toRecord(plan)?.deviceList)
  const cachedCameras = [camerasOfHub, camerasForSale, ...camerasOfPlans].flatMap(parseRecords)

  const sameDevice = cachedCameras.filter(({deviceId}) => deviceId === device.deviceId)
  // Prefer the exact channel, as each channel of a recorder has its own name.
  const sameChannel = sameDevice.find(camera => lensKey(toDeviceRef(camera)) === lensKey(device))
  const camera = sameChannel ?? sameDevice[0]
  return camera && {deviceName: parseString(camera.deviceName), deviceModelPic: parseString(camera.deviceModelPic)}
}
