import {reportError} from '@app/runtime/errors/reportError'
import {caches} from '../../core/caches'
import {askFreeInfo} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'
import {getDeviceLanding} from './getDeviceLanding'

interface Devices {
  deviceList: Partial<DeviceRef>[]
  enter_from: string
}

const named = (deviceList: Partial<DeviceRef>[]) =>
  deviceList.filter((device): device is DeviceRef => !!device.deviceId)

/** Refreshes in the background which screen to open for each of these cameras, for the next time that one is opened. */
export function refreshDeviceStatus({deviceList, enter_from}: Devices): void {
  for (const {deviceId, channelId, productId} of named(deviceList)) {
    const device = {deviceId, channelId, productId}
    void getDeviceLanding({...device, enter_from}).then(({showPage, reason, ...otherInfo}) => {
      // Don't cache the fallback screen of a failed request.
      if (reason !== 'requestError') caches.deviceMiddleStoreNew.write(device, {data: showPage, otherInfo})
    })
  }
}

/** Refreshes the cached free plans that these cameras can get. */
export function refreshFreeInfo({deviceList, enter_from}: Devices): void {
  for (const {deviceId, channelId, productId} of named(deviceList)) {
    const device = {deviceId, channelId, productId}
    askFreeInfo(device, enter_from).then(data => caches.deviceFreeInfoStore.write(device, {data}), reportError)
  }
}
