import {string2bool} from '../../core/devices'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import type {GoodsRoutes} from '../shared/useGoodsContext'

interface ShopRouteParams {
  params: Routes['vipStrategyGoods']
  /** Key of the container that shows the screen. */
  rnKey: number
  agentFrom: string | undefined
}

/**
 * Builds the routes that the shop screen can open. In `PayCheckResult`, flags are strings, because payment pages pass
 * them on in links.
 */
export function buildShopRoutes({params, rnKey, agentFrom}: ShopRouteParams): GoodsRoutes {
  const {deviceId, productId, channelId, isShare, strategyId = '', enter_from = ''} = params
  const isDeviceShare = string2bool(isShare)
  const isOn = (flag: unknown) => String(string2bool(flag) ?? false)
  return {
    PayCheckResult: {
      moduleKey: protectModuleConfig.moduleKey,
      moduleName: 'vipStrategyPayResult',
      props: {
        deviceId,
        productId,
        channelId,
        isFree: 'false',
        batchBuy: isOn(params.batchBuy),
        lastRnKey: rnKey,
        // Not `isOn`: "undefined" tells the result screen that it's unknown whether the camera is shared.
        isDeviceShare: String(isDeviceShare),
        fromMyServiceDetail: isOn(params.fromMyServiceDetail),
        isUpgrade: isOn(params.isFromStrategyModify),
        enter_from,
        agentFrom,
      },
    },
    EquityCompare: {
      routeName: 'vipStrategyGoodsEquity',
      otherProps: {routeName: params.routeName ?? 'vipStrategyGoods', goodsRouteProps: {...params}},
    },
    payResult: {routeName: 'vipStrategyPayResult', otherProps: {strategyId}},
    UpgradeForChannel: {
      routeName: 'vipStrategyUpgraderForChannel',
      otherProps: {deviceId, productId, channelId, isDeviceShare},
    },
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
    AppleRestore: {routeName: 'AppleRestore'},
  }
}
