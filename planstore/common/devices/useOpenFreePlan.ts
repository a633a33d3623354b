import {useContainer} from '../../core/containers'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import {checkBeforeFreeJump, type FreeCamera} from './checkBeforeFreeJump'

/**
 * Returns a function that opens a camera's free plan, or the App Store upgrade that replaces it. If `freeInfo` is
 * passed, it isn't fetched again.
 */
export function useOpenFreePlan(): (
  device: FreeCamera,
  extraParams?: {freeInfo?: object | undefined; [field: string]: unknown},
) => Promise<void> {
  const go = useNavigate()
  const {launch} = useContainer()
  return async (device, extraParams = {}) => {
    const check = checkBeforeFreeJump(device, {freeInfo: extraParams.freeInfo, enterFrom: launch.enter_from})
    const decision = await withLoading(check)
    if (decision.jumpPage === 'upgradeIOSByChannel' && enabledSupportBuy) {
      go({route: 'vipStrategyUpgraderForChannel', params: {...decision.jumpProps}})
      return
    }
    // Editions without a store open the free plan even if an upgrade would replace it.
    const freePlanParams = decision.jumpPage === 'free' ? decision.jumpProps : undefined
    go({
      route: 'vipStrategyNoUpgradeFreePackage',
      params: {...pickDeviceRef(device), ...extraParams, ...freePlanParams},
    })
  }
}
