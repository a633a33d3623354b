import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {caches, keptPlans} from '../../core/caches'
import {lensKey} from '../../core/devices'
import {cameraOf} from '../../core/records/cameraOf'
import {records} from '../../core/records/fields'
import type {StatusDevice} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'

/** Returns a camera's name and image from the cached camera lists and plans of the user. */
export function nameInLists(device: DeviceRef): Pick<StatusDevice, 'deviceName' | 'deviceModelPic'> | undefined {
  const plans = keptPlans().map(plan => recordOf(plan)?.deviceList)
  const lists = [caches.servicePlanHubDevicePageCache.read()?.devices, caches.entryDeviceList.read(), ...plans]
  const cameras = lists.flatMap(records).filter(({deviceId}) => deviceId === device.deviceId)
  // Prefer the exact channel, as each channel of a recorder has its own name.
  const camera = cameras.find(listed => lensKey(cameraOf(listed)) === lensKey(device)) ?? cameras[0]
  return camera && {deviceName: text(camera.deviceName), deviceModelPic: text(camera.deviceModelPic)}
}
