import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import {fetchDevicesStrategy} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/** The camera whose plan has begun, with its name and picture. */
export const askCamera = async (device: DeviceRef, enterFrom: string) =>
  readDeviceStatus(await fetchDevicesStrategy({...device, enterFrom, humanActivity: '0'})).deviceInfo
