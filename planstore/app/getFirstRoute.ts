import {parseString} from '@app/runtime/parse/fields'
import type {Launch} from '@app/runtime/plugin/types'
import type {RouteName} from '../core/routes'
import {protectModuleConfig} from '../core/settings/config'
import {enabledSupportBuy, supportFree} from '../core/settings/editionSwitches'
import {routes} from './routes'

const HUB: RouteName = 'vipStrategyMyServiceDetail'

/** Route that each registered component opens. The two for orders lead to the order plug-in. */
export const routesByComponent = {
  vipStrategyGoods: 'vipStrategyGoods',
  vipStrategyPayResult: 'vipStrategyPayResult',
  vipStrategyOrderList: 'vipStrategyOrderList',
  vipStrategyRenewInfo: 'vipStrategyRenewInfo',
  vipStrategyOrderDetail: 'vipStrategyOrderDetail',
  vipStrategyIndex: HUB,
  vipStrategyFreeStrategy: 'vipStrategyFreeStrategy',
  vipStrategyFreeStrategyResult: 'vipStrategyFreeStrategyResult',
  vipStrategyStrategyDetail: 'vipStrategyStrategyDetail',
  // The host app still uses this name, but there is no screen for it, so the plan hub opens.
  vipStrategyEquityCompare: HUB,
  vipStrategyServiceDetail: 'vipStrategyServiceDetail',
  vipStrategySetting: 'vipStrategySetting',
  vipStrategyServiceIntroduce: 'vipStrategyServiceIntroduce',
  vipStrategyAIDetection: 'vipStrategyAIDetection',
  vipStrategyGiftStrategy: 'GiftStrategy',
  vipStrategyPromotionPage: 'Promotion',
}

const orderPluginPages: Record<string, 'VasOrderList' | 'VasOrderDetail'> = {
  vipStrategyOrderList: 'VasOrderList',
  vipStrategyOrderDetail: 'VasOrderDetail',
}

/** Entry points that lead through a landing screen, because the camera may need a plan first. */
const landingEntries = [
  'live_VasRecommend_SlideBanner',
  'liveView_Banner_Reminder',
  'storage_CloudRecord_Tab',
  'storage_SDcardRecord_Tab',
  'recordPlay_CloudRecord_Tab',
  'recordPlay_SDcard_Tab',
  'liveView_CloudRecord_Tab',
  'liveView_SDcard_Tab',
  'liveView_Message_NoRecord',
  'liveView_Popup_FreeTrial',
  'liveView_Floating_ExpireReminder',
  'live_Popup_FreeTrial',
  'home_device_status_icon',
  'live_VasRecommend_ServiceCard',
  'live_floating_ExpireReminder',
  'storage_floating_ExpireReminder',
  'Message_floating_ExpireReminder',
  'playback_floating_ExpireReminder',
  'message_NoRecord_VasRecommend',
  'recordPlay_CloudRecord_Pop',
  'live_VasRecommend_LandingPage',
  'AI_dailybriefing',
  'liveView_messageNoRecordPurchase_professional',
  'liveView_messageNoRecordPurchase',
  'live_VasRecommend_ServiceListEntrance',
  'live_VasRecommend_ServiceListCard',
  'home_device_vas_icon',
]

/**
 * Launch parameters of which a screen needs at least one, because it would be empty without a camera or plan. If all
 * are missing, the hub opens instead.
 */
const requiredParams: Partial<Record<RouteName, ('deviceId' | 'strategyId')[]>> = {
  vipStrategyServiceDetail: ['deviceId'],
  vipStrategySetting: ['deviceId'],
  vipStrategyAIDetection: ['deviceId'],
  vipStrategyFreeStrategy: ['deviceId'],
  vipStrategyFreeStrategyResult: ['deviceId'],
  vipStrategyRenewInfo: ['strategyId'],
  GiftStrategy: ['strategyId'],
  vipStrategyStrategyDetail: ['strategyId', 'deviceId'],
}

export interface FirstRoute {
  route: RouteName
  /** Requested names for which there is no screen. */
  unknown: string[]
}

/** Determines what opens first. The launch parameters or the host may name a screen other than the component's own. */
export function getFirstRoute({component, props, params}: Launch, enterFrom: string): FirstRoute | {orders: string} {
  const opened = parseString(props.initialRouteName) || routesByComponent[component as keyof typeof routesByComponent]
  const orders = orderPluginPages[opened]
  if (orders) return {orders}
  const requestedRoutes = [params.routeNameOld, params.routeName, opened].map(parseString).filter(Boolean)
  const isRoute = (name: string): name is RouteName => Object.hasOwn(routes, name)
  const route = requestedRoutes.find(isRoute) ?? HUB
  const hasRequiredParams = requiredParams[route]?.some(name => params[name]) ?? true
  return {
    route: getLandingRoute(hasRequiredParams ? route : HUB, enterFrom),
    unknown: requestedRoutes.filter(name => !isRoute(name)),
  }
}

/** Replaces the route if the entry point has its own landing screen, or if the edition doesn't offer the route. */
function getLandingRoute(route: RouteName, enterFrom: string): RouteName {
  const {appleFlag, supportAndroidPayScene, pageForBuy, pageForFree, ...config} = protectModuleConfig
  if (route === 'vipStrategyServiceDetail') {
    if (landingEntries.includes(enterFrom)) return 'vipStrategyServiceDetailMiddle'
    if (config.descriptiveAlertsIntroduceScene.includes(enterFrom))
      return 'vipStrategyServiceDetailMiddleForDescriptiveAlerts'
    if (config.descriptiveAlertsIntroduceSceneForProFree.includes(enterFrom))
      return 'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree'
  }
  if (route === HUB && appleFlag && supportAndroidPayScene.includes(enterFrom)) return 'AndroidPayMiddle'
  const isUnavailable =
    (pageForBuy.includes(route) && !enabledSupportBuy) || (pageForFree.includes(route) && !supportFree)
  return isUnavailable ? HUB : route
}
