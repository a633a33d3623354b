import {reportError} from '@app/runtime/errors/reportError'
import {recordOf} from '@app/runtime/read/recordOf'
import {getDeviceInfo, getDeviceRecord, type HostDevice, postNative} from './bridge'
import {containerOf} from './containers'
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
  device_sd_status: '' | '0' | '1'
}

const MEMORY_CARD = '14600'
const CARD_STATE = '14603'

/**
 * Returns a camera's fields for an analytics event. Never fails: without data they stay empty, so that the event is
 * still sent.
 */
export async function combineDeviceInfo(device?: Partial<DeviceRef> | null): Promise<DeviceFields> {
  const none: DeviceFields = {device_model: '', device_category: '', device_section: '', device_sd_status: ''}
  const {deviceId} = device ?? {}
  if (!deviceId) return none
  try {
    const info = await getDeviceAllInfo({...device, deviceId})
    const {deviceModel = '', catalog = '', subCategory = '', propertiesMap = '{}'} = info
    const properties = recordOf(propertiesMap)
    if (!properties) return none
    const isComplete = deviceModel && catalog && subCategory && Object.keys(properties).length > 0
    if (supportDeviceDetailGet() && !isComplete)
      reportError({
        deviceInfoNull: deviceId,
        enterfrom: containerOf()?.launch.enter_from,
        deviceInfo: JSON.stringify(info),
      })
    return {
      device_model: deviceModel,
      device_category: catalog,
      device_section: subCategory,
      device_sd_status: Number(recordOf(properties[MEMORY_CARD])?.[CARD_STATE]) > 0 ? '1' : '0',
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
