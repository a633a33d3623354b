import {reportError} from '@app/runtime/errors/reportError'
import {type FreePlans, parseFreePlans} from '../../core/goods/parseFreePlans'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {fetchFreeInfo} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device, DeviceRef} from '../../core/types'
import {checkUpgradeForIOS, type UpgradeParams} from '../landing/checkUpgradeForIOS'
import {isFreePlanPreferred} from '../landing/decideDeviceLanding'

/** Screen to open: the camera's free plan, or the upgrade that adds the camera to an App Store subscription. */
type FreeJumpDecision =
  {jumpPage: 'free'; jumpProps?: {freeInfo: object}} | {jumpPage: 'upgradeIOSByChannel'; jumpProps: UpgradeParams}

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
  options: FreeJumpOptions = {},
): Promise<FreeJumpDecision> {
  if (!protectModuleConfig.appleFlag) return {jumpPage: 'free'}
  const device = pickDeviceRef(camera)
  const {multiView} = camera
  const [freePlans, upgrade] = await Promise.all([
    tryFetchFreePlans(device, options),
    checkUpgradeForIOS({deviceList: [multiView ? {...device, multiView} : device], extendJumpProps: device}),
  ])
  if (!freePlans) return {jumpPage: 'free'}
  if (upgrade.needUpgrade && !isFreePlanPreferred(freePlans))
    return {jumpPage: 'upgradeIOSByChannel', jumpProps: upgrade.upgradeInfo}
  return {jumpPage: 'free', jumpProps: {freeInfo: freePlans.response}}
}

/** Fetches the camera's free plans. If that fails, reports it and returns undefined. */
async function tryFetchFreePlans(
  device: DeviceRef,
  {freeInfo, enterFrom = ''}: FreeJumpOptions,
): Promise<FreePlans | undefined> {
  try {
    return parseFreePlans(freeInfo ?? (await fetchFreeInfo(device, enterFrom)))
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}
