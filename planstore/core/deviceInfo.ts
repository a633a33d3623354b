import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {getDeviceInfo, getDeviceRecord, type HostDevice, postNative} from './bridge'
import {getContainer} from './containers'
import {supportDeviceDetailGet, supportGetDeviceInfo} from './settings/versionGates'
import type {DeviceRef} from './types'

/** Whether a camera has several lenses; undefined if the host can't tell. */
export async function formatDeviceCamera(device: Partial<DeviceRef>): Promise<boolean | undefined> {
  const {deviceId} = device
  if (!deviceId || !supportGetDeviceInfo()) return undefined
  try {
    const refs = (await getDeviceInfo({...device, deviceId}))?.refs
    return typeof refs === 'string' || Array.isArray(refs) ? refs.includes('cm_multiCamera') : undefined
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/** Fetches all data that the host has about a camera. Empty if the host app is too old. */
export const getDeviceAllInfo = async (device: DeviceRef): Promise<HostDevice> =>
  (supportDeviceDetailGet() && device.deviceId && (await getDeviceRecord(device))) || {}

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
  const none: DeviceFields = {device_model: '', device_category: '', device_section: '', device_sd_status: ''}
  const {deviceId} = device ?? {}
  if (!deviceId) return none
  try {
    const info = await getDeviceAllInfo({...device, deviceId})
    const {deviceModel = '', catalog = '', subCategory = '', propertiesMap = '{}'} = info
    const properties = toRecord(propertiesMap)
    if (!properties) return none
    const isComplete = deviceModel && catalog && subCategory && Object.keys(properties).length > 0
    if (supportDeviceDetailGet() && !isComplete)
      reportError({
        deviceInfoNull: deviceId,
        enterfrom: getContainer()?.launch.enter_from,
        deviceInfo: JSON.stringify(info),
      })
    return {
      device_model: deviceModel,
      device_category: catalog,
      device_section: subCategory,
      device_sd_status: Number(toRecord(properties[SD_CARD_PROPERTY])?.[SD_CARD_STATE_PROPERTY]) > 0 ? '1' : '0',
    }
  } catch (failure) {
    reportError(failure)
    return none
  }
}

/** Notifies the host, after a short delay, that the plans of these cameras have changed. */
export function cloudStrategyStateChange(devices: DeviceRef[] | string): void {
  const channels = typeof devices === 'string' ? devices : JSON.stringify(devices)
  setTimeout(() => postNative('noticeNative/cloudStrategyStateChange', {channels}).catch(reportError), 1000)
}
