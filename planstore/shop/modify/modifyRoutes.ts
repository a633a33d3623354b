import {string2bool} from '../../core/devices'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import type {EngineRoutes} from '../engine/useGoodsEngine'

/**
 * Builds the routes that the modify screen leads to. Flags are strings, as the host app passes them back after a
 * payment.
 */
export function modifyRoutes(params: Partial<Routes['vipStrategyGoodsModify']>, rnKey: number): EngineRoutes {
  const {deviceId, productId, channelId, isShare, strategyId, enter_from = ''} = params
  const back = {deviceId, productId, channelId, lastRnKey: rnKey, isDeviceShare: String(string2bool(isShare))}
  return {
    PayCheckResult: {
      moduleKey: protectModuleConfig.moduleKey,
      moduleName: 'vipStrategyPayResult',
      props: {...back, isFree: 'false', isUpgrade: 'true', isFromModify: 'true', enter_from},
    },
    payResult: {routeName: 'vipStrategyPayResult', otherProps: {...back, strategyId}},
    AppleRestore: {routeName: 'AppleRestore'},
    ModifyGoodsRules: {routeName: 'ModifyGoodsRules'},
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
  }
}
