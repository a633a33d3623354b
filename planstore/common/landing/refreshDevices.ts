import {reportError} from '@app/runtime/errors/reportError'
import {caches} from '../../core/caches'
import {fetchFreeInfo} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'
import {fetchDeviceLanding} from './fetchDeviceLanding'

interface RefreshOptions {
  deviceList: Partial<DeviceRef>[]
  enter_from: string
}

const getDevicesWithId = (deviceList: Partial<DeviceRef>[]) =>
  deviceList.filter((device): device is DeviceRef => !!device.deviceId)

/** Updates the cached screen to open for each of these cameras, in the background. */
export function refreshDeviceStatus({deviceList, enter_from}: RefreshOptions): void {
  for (const device of getDevicesWithId(deviceList)) {
    void fetchDeviceLanding({...device, enter_from})
  }
}

/** Refreshes the cached free plans that these cameras can get. */
export function refreshFreeInfo({deviceList, enter_from}: RefreshOptions): void {
  for (const device of getDevicesWithId(deviceList)) {
    fetchFreeInfo(device, enter_from).then(data => caches.deviceFreeInfoStore.write(device, {data}), reportError)
  }
}
