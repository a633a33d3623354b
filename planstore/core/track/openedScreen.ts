import {NavigationRouteContext} from '@react-navigation/native'
import {createContext, useContext} from 'react'
import type {RouteName} from '../routes'

/** The record of an opening calls most screens by their routes, and these otherwise. */
const otherNames: Partial<Record<RouteName, string>> = {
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
  vipStrategyUpgradePackageByDeviceNum: 'vipStrategyUpgradeByDeviceNum',
  GiftStrategy: 'vipStrategyGiftStrategy',
  Promotion: 'vipStrategyPromotion',
}

/** The screen that is drawn in place of the route's own. */
export const DrawnInPlace = createContext<RouteName | undefined>(undefined)

/** What the record of an opening calls the screen that a view stands in. */
export function useOpenedScreen(): string {
  const own = useContext(NavigationRouteContext)?.name as RouteName | undefined
  const name = useContext(DrawnInPlace) ?? own
  return name ? (otherNames[name] ?? name) : ''
}
