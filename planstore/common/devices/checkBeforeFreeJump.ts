import {reportError} from '@app/runtime/errors/reportError'
import {recordOf} from '@app/runtime/read/recordOf'
import {askFreeInfo} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device, DeviceRef} from '../../core/types'
import {checkUpgradeForIOS} from '../landing/checkUpgradeForIOS'
import {freeComesFirst} from '../landing/deviceLanding'

/** Screen to open: the camera's free plan, or the upgrade that adds the camera to an App Store subscription. */
export interface FreeJumpDecision {
  jumpPage: 'free' | 'upgradeIOSByChannel'
  jumpProps?: object | undefined
}

/** Camera that may get a free plan. `multiView` is the number of its lenses, fetched if undefined. */
export type FreeCamera = DeviceRef & {multiView?: Device['multiView'] | undefined}

/**
 * Decides which screen to open for a camera's free plan. Since nobody can subscribe twice in the App Store, an existing
 * subscription may be extended to the camera instead, unless its free plan takes precedence.
 */
export async function checkBeforeFreeJump(
  {deviceId, channelId, productId, multiView}: FreeCamera,
  {freeInfo: given, enterFrom = ''}: {freeInfo?: object | undefined; enterFrom?: string} = {},
): Promise<FreeJumpDecision> {
  if (!protectModuleConfig.appleFlag) return {jumpPage: 'free'}
  const device = {deviceId, channelId, productId}
  const [free, upgrade] = await Promise.allSettled([
    given ?? askFreeInfo(device, enterFrom),
    checkUpgradeForIOS({deviceList: [{...device, ...(multiView && {multiView})}], extendJumpProps: device}),
  ])
  if (free.status === 'rejected') {
    reportError(free.reason)
    return {jumpPage: 'free'}
  }
  const freeInfo = recordOf(free.value) ?? {}
  if (!freeComesFirst(freeInfo) && upgrade.status === 'fulfilled' && upgrade.value.needUpgrade)
    return {jumpPage: 'upgradeIOSByChannel', jumpProps: upgrade.value.upgradeInfo}
  return {jumpPage: 'free', jumpProps: {freeInfo}}
}
