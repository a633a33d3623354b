import {reportError} from '@app/runtime/errors/reportError'
import {useContainer} from '../../core/containers'
import {useGo} from '../../core/go'
import {withLoading} from '../../core/loading'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import {checkBeforeFreeJump, type FreeCamera, type FreeJumpDecision} from './checkBeforeFreeJump'

/**
 * Returns a function that opens a camera's free plan. `own` contains additional parameters for that screen; if
 * `freeInfo` is among them, it isn't fetched again.
 */
export function useFreeJump(): (
  device: FreeCamera,
  own?: {freeInfo?: object | undefined; [field: string]: unknown},
) => Promise<void> {
  const go = useGo()
  const {launch} = useContainer()
  return async ({multiView, deviceId, channelId, productId}, own = {}) => {
    const device = {deviceId, channelId, productId}
    const check = checkBeforeFreeJump({...device, multiView}, {freeInfo: own.freeInfo, enterFrom: launch.enter_from})
    const {jumpPage, jumpProps} = await withLoading(check).catch((failure): FreeJumpDecision => {
      reportError(failure)
      return {jumpPage: 'free'}
    })
    if (jumpPage === 'upgradeIOSByChannel' && enabledSupportBuy)
      return go({route: 'vipStrategyUpgraderForChannel', params: {...jumpProps}})
    const known = jumpPage === 'free' ? jumpProps : {}
    go({route: 'vipStrategyNoUpgradeFreePackage', params: {...device, ...own, ...known}})
  }
}
