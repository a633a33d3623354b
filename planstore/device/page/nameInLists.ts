import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {caches, keptPlans} from '../../core/caches'
import {lensKey} from '../../core/devices'
import {cameraOf} from '../../core/records/cameraOf'
import {records} from '../../core/records/fields'
import type {StatusDevice} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'

/** A camera's name and picture, as the user's lists and plans showed them last. */
export function nameInLists(device: DeviceRef): Pick<StatusDevice, 'deviceName' | 'deviceModelPic'> | undefined {
  const plans = keptPlans().map(plan => recordOf(plan)?.deviceList)
  const lists = [caches.servicePlanHubDevicePageCache.read()?.devices, caches.entryDeviceList.read(), ...plans]
  const cameras = lists.flatMap(records).filter(({deviceId}) => deviceId === device.deviceId)
  // Each channel of a recorder has a name of its own.
  const camera = cameras.find(listed => lensKey(cameraOf(listed)) === lensKey(device)) ?? cameras[0]
  return camera && {deviceName: text(camera.deviceName), deviceModelPic: text(camera.deviceModelPic)}
}
