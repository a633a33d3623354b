import {reportError} from '@app/runtime/errors/reportError'
import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'
import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import {askDeviceStatus, askFreeInfo, GetDeviceInfoList} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {DeviceRef} from '../../core/types'
import {checkUnusedForDevice} from '../buying/purchaseChecks'
import {checkUpgradeForIOS} from './checkUpgradeForIOS'
import {type DeviceLandingDecision, deviceLanding} from './deviceLanding'

export interface DeviceLandingRequest extends DeviceRef {
  enter_from: string
  /** Whether the request results from the user opening the screen. */
  humanActivity?: boolean
}

/**
 * Determines which screen to open for a camera. If a request fails, it's the camera's own screen, which sends the
 * requests again.
 */
export async function getDeviceLanding({
  enter_from,
  humanActivity,
  ...device
}: DeviceLandingRequest): Promise<DeviceLandingDecision> {
  try {
    const asked = askDeviceStatus(device, {enterFrom: enter_from, humanActivity}).then(readDeviceStatus)
    const lensesOf = async () => (await asked).deviceInfo.multiViewNum
    const [status, unused, sdcardStatus, apple] = await Promise.all([
      asked,
      checkUnusedForDevice(device),
      askMemoryCard(device),
      protectModuleConfig.appleFlag ? askApple(device, enter_from, lensesOf) : undefined,
    ])
    return deviceLanding({status, unused, sdcardStatus, apple})
  } catch (failure) {
    reportError(failure)
    return {showPage: 'deviceManage', reason: 'requestError'}
  }
}

async function askApple(device: DeviceRef, enterFrom: string, lensesOf: () => Promise<number>) {
  const [freeInfo, upgrade] = await Promise.all([
    askFreeInfo(device, enterFrom),
    checkUpgradeForIOS({deviceList: [{...device}], lensesOf}),
  ])
  return {freeInfo: recordOf(freeInfo) ?? {}, upgrade}
}

async function askMemoryCard(device: DeviceRef): Promise<unknown> {
  try {
    return records((await GetDeviceInfoList({deviceList: [device]})).deviceList)[0]?.sdcardStatus
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}
