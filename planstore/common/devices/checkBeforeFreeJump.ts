import {reportError} from '@app/runtime/errors/reportError'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {fetchFreeInfo} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device, DeviceRef} from '../../core/types'
import {checkUpgradeForIOS} from '../landing/checkUpgradeForIOS'
import {isFreePlanPreferred} from '../landing/decideDeviceLanding'

/** Screen to open: the camera's free plan, or the upgrade that adds the camera to an App Store subscription. */
export interface FreeJumpDecision {
  jumpPage: 'free' | 'upgradeIOSByChannel'
  jumpProps?: object | undefined
}

/** Camera that may get a free plan. `multiView` is the number of its lenses, fetched if undefined. */
export type FreeCamera = DeviceRef & {multiView?: Device['multiView'] | undefined}

/**
 * Decides which screen to open for a camera's free plan. Users can't subscribe twice in the App Store, so this may be
 * the upgrade that adds the camera to their existing subscription.
 */
export async function checkBeforeFreeJump(
  camera: FreeCamera,
  {freeInfo: given, enterFrom = ''}: {freeInfo?: object | undefined; enterFrom?: string} = {},
): Promise<FreeJumpDecision> {
  if (!protectModuleConfig.appleFlag) return {jumpPage: 'free'}
  const {multiView} = camera
  const device = pickDeviceRef(camera)
  const [free, upgrade] = await Promise.allSettled([
    given ?? fetchFreeInfo(device, enterFrom),
    checkUpgradeForIOS({deviceList: [{...device, ...(multiView && {multiView})}], extendJumpProps: device}),
  ])
  if (free.status === 'rejected') {
    reportError(free.reason)
    return {jumpPage: 'free'}
  }
  const freePlans = parseFreePlans(free.value)
  if (!isFreePlanPreferred(freePlans) && upgrade.status === 'fulfilled' && upgrade.value.needUpgrade)
    return {jumpPage: 'upgradeIOSByChannel', jumpProps: upgrade.value.upgradeInfo}
  return {jumpPage: 'free', jumpProps: {freeInfo: freePlans.sent}}
}
