import {string2bool} from '../../core/devices'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import type {GoodsRoutes} from '../shared/useGoodsContext'

/**
 * Builds the routes that the screen for changing a plan leads to. Flags are strings, because they pass through
 * the host app during a payment.
 */
export function buildModifyPlanRoutes(params: Partial<Routes['vipStrategyGoodsModify']>, rnKey: number): GoodsRoutes {
  const {deviceId, productId, channelId, isShare, strategyId, enter_from = ''} = params
  const returnParams = {deviceId, productId, channelId, lastRnKey: rnKey, isDeviceShare: toFlagParam(isShare)}
  return {
    PayCheckResult: {
      moduleKey: protectModuleConfig.moduleKey,
      moduleName: 'vipStrategyPayResult',
      props: {...returnParams, isFree: 'false', isUpgrade: 'true', isFromModify: 'true', enter_from},
    },
    payResult: {routeName: 'vipStrategyPayResult', otherProps: {...returnParams, strategyId}},
    AppleRestore: {routeName: 'AppleRestore'},
    ModifyGoodsRules: {routeName: 'ModifyGoodsRules'},
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
  }
}

/** Returns 'true' or 'false', or 'undefined' for a missing flag, which the result screen ignores. */
const toFlagParam = (flag: unknown) => String(string2bool(flag))
