import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {getDeviceInfo, getDeviceRecord, type HostDevice, postNative} from './bridge'
import {getContainer} from './containers'
import {supportDeviceDetailGet, supportGetDeviceInfo} from './settings/versionGates'
import type {DeviceRef} from './types'

/** Asks the host whether a camera has several lenses. Undefined if the host can't tell. */
export async function formatDeviceCamera(device: Partial<DeviceRef>): Promise<boolean | undefined> {
  const {deviceId} = device
  if (!deviceId || !supportGetDeviceInfo()) return undefined
  try {
    const response = await getDeviceInfo({...device, deviceId})
    const features = response?.refs
    const isKnown = typeof features === 'string' || Array.isArray(features)
    return isKnown ? features.includes('cm_multiCamera') : undefined
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/** Fetches all data that the host has about a camera. Empty if the host app is too old. */
export async function getDeviceAllInfo(device: DeviceRef): Promise<HostDevice> {
  if (!device.deviceId || !supportDeviceDetailGet()) return {}
  const record = await getDeviceRecord(device)
  return record || {}
}

/** Camera fields of an analytics event. */
export interface DeviceFields {
  device_model: string
  device_category: string
  device_section: string
  /** "1" if the camera has an SD card, "0" if not or if the server doesn't say, and empty without a valid response. */
  device_sd_status: '' | '0' | '1'
}

const SD_CARD_PROPERTY = '14600'
const SD_CARD_STATE_PROPERTY = '14603'

/** Returns a camera's fields for an analytics event. Never fails, so that the event is sent in any case. */
export async function combineDeviceInfo(device?: Partial<DeviceRef> | null): Promise<DeviceFields> {
  const emptyFields: DeviceFields = {device_model: '', device_category: '', device_section: '', device_sd_status: ''}
  const {deviceId} = device ?? {}
  if (!deviceId) return emptyFields
  try {
    const info = await getDeviceAllInfo({...device, deviceId})
    const {deviceModel = '', catalog = '', subCategory = '', propertiesMap = '{}'} = info
    const properties = toRecord(propertiesMap)
    if (!properties) return emptyFields
    const isComplete = deviceModel && catalog && subCategory && Object.keys(properties).length > 0
    // Older host apps never send these fields, so their absence is no error there.
    if (!isComplete && supportDeviceDetailGet())
      reportError({
        deviceInfoNull: deviceId,
        enterfrom: getContainer()?.launch.enter_from,
        deviceInfo: JSON.stringify(info),
      })
    const sdCard = toRecord(properties[SD_CARD_PROPERTY])
    const hasSdCard = Number(sdCard?.[SD_CARD_STATE_PROPERTY]) > 0
    return {
      device_model: deviceModel,
      device_category: catalog,
      device_section: subCategory,
      device_sd_status: hasSdCard ? '1' : '0',
    }
  } catch (failure) {
    reportError(failure)
    return emptyFields
  }
}

/** Notifies the host, after a short delay, that the plans of these cameras have changed. */
export function cloudStrategyStateChange(devices: DeviceRef[] | string): void {
  const channels = typeof devices === 'string' ? devices : JSON.stringify(devices)
  const notifyHost = () => postNative('noticeNative/cloudStrategyStateChange', {channels}).catch(reportError)
  setTimeout(notifyHost, 1000)
}
