import {string2bool} from '../../core/devices'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device} from '../../core/types'
import type {EngineRoutes} from '../engine/useGoodsEngine'

interface Opening {
  params: Routes['vipStrategyGoods']
  devices: Device[]
  /** Key of the container that shows the screen. */
  rnKey: number
  agentFrom: string | undefined
}

/**
 * Builds the routes that the shop screen leads to. The flags of `PayCheckResult` are strings, as the host app passes
 * them back after a payment.
 */
export function engineRoutes({params, devices, rnKey, agentFrom}: Opening): EngineRoutes {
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
        isDeviceShare: String(isDeviceShare),
        fromMyServiceDetail: isOn(params.fromMyServiceDetail),
        isUpgrade: isOn(params.isFromStrategyModify),
        enter_from,
        agentFrom,
      },
    },
    EquityCompare: {
      routeName: 'vipStrategyGoodsEquity',
      otherProps: {
        selections: devices,
        buttonText: 'select',
        routeName: params.routeName ?? 'vipStrategyGoods',
        goodsRouteProps: {...params},
      },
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
