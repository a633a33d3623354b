import type {CallOptions} from '@app/services/base/createServiceRequests'
import {dispatch, readStore} from '../appModel'
import type {InspectSwitches, InspectTime} from '../models/inspectConfig'
import {parseRecords} from '../records/fields'
import {method} from '../request'
import type {DeviceRef} from '../types'

type Switches = Pick<InspectSwitches, 'pushStatus' | 'authStatus' | 'inspectSwitch'>
interface CamerasQuery {
  deviceList: Partial<DeviceRef>[]
}

/** Merges the fields into the inspection settings in the store, which no screen reads yet. */
export function setSwitchTime(fields: InspectSwitches): void {
  dispatch.inspectConfig.update({getDevSwitchInfo: {...readStore().inspectConfig.getDevSwitchInfo, ...fields}})
}

const fetchRawSwitches = method<CamerasQuery, Switches>('vas.inspection.GetDevSwitchInfo')
/** Fetches the inspection switches of a camera and copies them to the store. */
export async function fetchGetDevSwitchInfo(cameras: CamerasQuery, options?: CallOptions): Promise<Switches> {
  const answer = await fetchRawSwitches(cameras, options)
  const {pushStatus, authStatus, inspectSwitch} = answer
  setSwitchTime({
    pushStatus,
    authStatus,
    inspectSwitch,
    isPushStatus: pushStatus === 'on',
    isAuthStatus: authStatus === 'on',
    isInspectionStatus: inspectSwitch === 'on',
  })
  return answer
}
/** Changes the inspection switches of cameras. The change was successful if `result` is "success". */
export const fetchSetDevSwitchInfo = method<CamerasQuery & Switches, {result?: string}>('vas.inspection.SetDevSwitch')

const fetchRawTimes = method<CamerasQuery, {inspectTimeSwicth?: unknown}>('vas.inspection.GetDevInspectTime')
/** Fetches the times of the inspection and copies them to the store. */
export async function fetchGetDevInspectTime(cameras: CamerasQuery): Promise<void> {
  const {inspectTimeSwicth} = await fetchRawTimes(cameras)
  const times = parseRecords(inspectTimeSwicth).map(time => ({...time, inspectSwitch: time.switchStatus === 'on'}))
  setSwitchTime({inspectTimeSwicth: times as InspectTime[]})
}

const fetchRawEncryptMode = method<Partial<DeviceRef>, {encryptMode?: string}>('vas.inspection.GetDeviceEncryptMode')
/** Fetches whether a camera encrypts its recordings with the user's own key. */
export async function GetDeviceEncryptMode(camera: Partial<DeviceRef>): Promise<boolean> {
  const {encryptMode} = await fetchRawEncryptMode(camera)
  const hasOwnKey = encryptMode === 'custom'
  dispatch.inspectConfig.update({isDecode: hasOwnKey})
  return hasOwnKey
}
/**
 * Verifies a camera's password, which must be encrypted. If `valid` isn't true, the password is wrong, unless `code` is
 * "DeviceOffline".
 */
export const SecretKeyVerify = method<{deviceId: string; secretKey: string}, {valid?: boolean; code?: string}>(
  'vas.inspection.SecretKeyVerifyNew',
)
