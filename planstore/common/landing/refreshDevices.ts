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

/** Learns in the background where these cameras lead by now, for the next opening. */
export function refreshDeviceStatus({deviceList, enter_from}: Devices): void {
  for (const {deviceId, channelId, productId} of named(deviceList)) {
    const device = {deviceId, channelId, productId}
    void getDeviceLanding({...device, enter_from}).then(({showPage, reason, ...otherInfo}) => {
      // A failed question must not stand for an answer.
      if (reason !== 'requestError') caches.deviceMiddleStoreNew.write(device, {data: showPage, otherInfo})
    })
  }
}

/** Learns which free plans these cameras can have by now. */
export function refreshFreeInfo({deviceList, enter_from}: Devices): void {
  for (const {deviceId, channelId, productId} of named(deviceList)) {
    const device = {deviceId, channelId, productId}
    askFreeInfo(device, enter_from).then(data => caches.deviceFreeInfoStore.write(device, {data}), reportError)
  }
}
