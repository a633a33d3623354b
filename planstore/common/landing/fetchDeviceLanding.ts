import {reportError} from '@app/runtime/errors/reportError'
import {caches} from '../../core/caches'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseRecords} from '../../core/records/fields'
import {fetchFreeInfo, fetchStatusWithInsight, GetDeviceInfoList} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {DeviceRef} from '../../core/types'
import {checkUnusedForDevice} from '../buying/purchaseChecks'
import {checkUpgradeForIOS} from './checkUpgradeForIOS'
import {type DeviceLandingDecision, decideDeviceLanding} from './decideDeviceLanding'

export interface DeviceLandingRequest extends DeviceRef {
  enter_from: string
  /** Whether the request results from the user opening the screen. */
  humanActivity?: boolean
}

/**
 * Fetches and caches which screen to open for a camera. If a request fails, returns the camera's service screen, which
 * sends the requests again, and leaves the cache as it is.
 */
export async function fetchDeviceLanding({
  enter_from,
  humanActivity,
  ...device
}: DeviceLandingRequest): Promise<DeviceLandingDecision> {
  try {
    const statusRequest = fetchStatusWithInsight(device, {enterFrom: enter_from, humanActivity})
    // Saves `checkUpgradeForIOS` from requesting the status again.
    const getLensCount = async () => (await statusRequest).deviceInfo.multiViewNum
    const [status, hasUnused, sdcardStatus, appStore] = await Promise.all([
      statusRequest,
      checkUnusedForDevice(device),
      fetchSdCardStatus(device),
      protectModuleConfig.appleFlag ? fetchFreePlansAndUpgrade(device, enter_from, getLensCount) : undefined,
    ])
    const decision = decideDeviceLanding({status, hasUnused, sdcardStatus, appStore})
    const {showPage, reason: _reason, ...otherInfo} = decision
    caches.deviceMiddleStoreNew.write(device, {data: showPage, otherInfo})
    return decision
  } catch (failure) {
    reportError(failure)
    return {showPage: 'deviceManage', reason: 'requestError'}
  }
}

async function fetchFreePlansAndUpgrade(device: DeviceRef, enterFrom: string, getLensCount: () => Promise<number>) {
  const [freeInfo, upgrade] = await Promise.all([
    fetchFreeInfo(device, enterFrom),
    checkUpgradeForIOS({deviceList: [{...device}], getLensCount}),
  ])
  return {freePlans: parseFreePlans(freeInfo), upgrade}
}

async function fetchSdCardStatus(device: DeviceRef): Promise<unknown> {
  try {
    const {deviceList} = await GetDeviceInfoList({deviceList: [device]})
    const [camera] = parseRecords(deviceList)
    return camera?.sdcardStatus
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}
