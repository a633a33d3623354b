import {text} from '@app/runtime/read/fields'
import {caches} from '../../core/caches'
import {records} from '../../core/records/fields'
import type {StatusDevice} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'

/** A camera's name and picture, as the user's lists of cameras showed them last. */
export function nameInLists({deviceId}: DeviceRef): Pick<StatusDevice, 'deviceName' | 'deviceModelPic'> | undefined {
  const lists = [caches.servicePlanHubDevicePageCache.read()?.devices, caches.entryDeviceList.read()]
  const camera = lists.flatMap(records).find(camera => camera.deviceId === deviceId)
  return camera && {deviceName: text(camera.deviceName), deviceModelPic: text(camera.deviceModelPic)}
}
