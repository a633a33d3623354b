import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {caches, keptPlans} from '../../core/caches'
import {records} from '../../core/records/fields'
import type {StatusDevice} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'

/** A camera's name and picture, as the user's lists and plans showed them last. */
export function nameInLists({deviceId}: DeviceRef): Pick<StatusDevice, 'deviceName' | 'deviceModelPic'> | undefined {
  const plans = keptPlans().map(plan => recordOf(plan)?.deviceList)
  const lists = [caches.servicePlanHubDevicePageCache.read()?.devices, caches.entryDeviceList.read(), ...plans]
  const camera = lists.flatMap(records).find(camera => camera.deviceId === deviceId)
  return camera && {deviceName: text(camera.deviceName), deviceModelPic: text(camera.deviceModelPic)}
}
