import {reportError} from '@app/runtime/errors/reportError'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {fetchFreeInfo} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device, DeviceRef} from '../../core/types'
import {checkUpgradeForIOS, type UpgradeCheck} from '../landing/checkUpgradeForIOS'
import {isFreePlanPreferred} from '../landing/decideDeviceLanding'

/** Screen to open: the camera's free plan, or the upgrade that adds the camera to an App Store subscription. */
export type FreeJumpDecision =
  | {jumpPage: 'free'; jumpProps?: {freeInfo: object}}
  | {jumpPage: 'upgradeIOSByChannel'; jumpProps: UpgradeCheck['upgradeInfo']}

/** Camera that may get a free plan. `multiView` is the number of its lenses, fetched if undefined. */
export type FreeCamera = DeviceRef & {multiView?: Device['multiView'] | undefined}

interface FreeJumpOptions {
  /** Server response with the camera's free plans. Fetched if undefined. */
  freeInfo?: object | undefined
  enterFrom?: string
}

/**
 * Decides which screen to open for a camera's free plan. Users can't subscribe twice in the App Store, so this may be
 * the upgrade that adds the camera to their existing subscription.
 */
export async function checkBeforeFreeJump(
  camera: FreeCamera,
  {freeInfo, enterFrom = ''}: FreeJumpOptions = {},
): Promise<FreeJumpDecision> {
  if (!protectModuleConfig.appleFlag) return {jumpPage: 'free'}
  const device = pickDeviceRef(camera)
  const {multiView} = camera
  const [freeInfoResult, upgradeResult] = await Promise.allSettled([
    freeInfo ?? fetchFreeInfo(device, enterFrom),
    checkUpgradeForIOS({deviceList: [multiView ? {...device, multiView} : device], extendJumpProps: device}),
  ])
  if (freeInfoResult.status === 'rejected') {
    reportError(freeInfoResult.reason)
    return {jumpPage: 'free'}
  }
  const freePlans = parseFreePlans(freeInfoResult.value)
  const canUpgrade = upgradeResult.status === 'fulfilled' && upgradeResult.value.needUpgrade
  if (canUpgrade && !isFreePlanPreferred(freePlans))
    return {jumpPage: 'upgradeIOSByChannel', jumpProps: upgradeResult.value.upgradeInfo}
  return {jumpPage: 'free', jumpProps: {freeInfo: freePlans.response}}
}
