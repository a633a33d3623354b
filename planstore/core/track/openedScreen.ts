import {NavigationRouteContext} from '@react-navigation/native'
import {createContext, useContext} from 'react'
import type {RouteName} from '../routes'

/** Screen names in the performance event for opening a container, if they differ from the route name. */
const performanceNames: Partial<Record<RouteName, string>> = {
  vipStrategyMyServiceDetail: 'vipStrategyServicePlanHub',
  vipStrategyIndex: 'vipStrategyMyStrategyList',
  vipStrategySelectDevice: 'vipStrategySelectDevices',
  vipStrategyFAQList: 'vipStrategyFaqList',
  vipStrategyAIDetection: 'vipStrategyAiDetectionSetting',
  vipStrategyBuySelectDevice: 'vipStrategyBuySelectDevices',
  vipStrategyIntroduceForUser: 'vipStrategyMyServiceDetail',
  vipStrategyGift: 'vipStrategyCardExchange',
  vipStrategyActivateFreeRenewStrategy: 'vipStrategyFreeStrategy',
  vipStrategyNoUpgradeFreePackage: 'vipStrategyFreeStrategy',
  vipStrategyGoodsModify: 'vipStrategyGoods',
  vipStrategyUpgradePackageByDeviceNum: 'vipStrategyUpgradeByDeviceNum',
  GiftStrategy: 'vipStrategyGiftStrategy',
  Promotion: 'vipStrategyPromotion',
}

/** Route name of the screen that is rendered in place of the route's own screen. */
export const EmbeddedScreenContext = createContext<RouteName | undefined>(undefined)

/** Returns the name of the surrounding screen for the performance event about opening a container. */
export function useOpenedScreenName(): string {
  const route = useContext(NavigationRouteContext)
  const embeddedScreen = useContext(EmbeddedScreenContext)
  const name = embeddedScreen ?? (route?.name as RouteName | undefined)
  if (!name) return ''
  return performanceNames[name] ?? name
}
