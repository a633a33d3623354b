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
  // The route of the same name is another screen, the list of the user's plans.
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

const orderPluginPages: Record<string, OrderPage['orders']> = {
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

/** Page of the order plug-in that opens instead of a screen of the plan store. */
interface OrderPage {
  orders: 'VasOrderList' | 'VasOrderDetail'
}

/** Determines what opens first. The launch parameters or the host may name a screen other than the component's own. */
export function getFirstRoute({component, props, params}: Launch, enterFrom: string): FirstRoute | OrderPage {
  const openedName =
    parseString(props.initialRouteName) || routesByComponent[component as keyof typeof routesByComponent]
  const orders = orderPluginPages[openedName]
  if (orders) return {orders}

  // Any web page or app can open a payment's result, so its parameters can't choose another screen.
  const paramNames = component === 'vipStrategyPayResult' ? [] : [params.routeNameOld, params.routeName]
  const requestedNames = [...paramNames, openedName].map(parseString).filter(Boolean)
  const unknown = requestedNames.filter(name => !isRoute(name))
  const requestedRoute = requestedNames.find(isRoute) ?? HUB
  const route = hasRequiredParams(requestedRoute, params) ? requestedRoute : HUB
  const landingRoute = getLandingRoute(route, enterFrom)
  if (landingRoute) return {route: landingRoute, unknown}
  return {route: isAvailable(route) ? route : HUB, unknown}
}

const isRoute = (name: string): name is RouteName => Object.hasOwn(routes, name)

function hasRequiredParams(route: RouteName, params: Launch['params']): boolean {
  const names = requiredParams[route]
  return !names || names.some(name => params[name])
}

/** Returns the landing screen that some entry points open before the route. */
function getLandingRoute(route: RouteName, enterFrom: string): RouteName | undefined {
  const {
    appleFlag,
    supportAndroidPayScene,
    descriptiveAlertsIntroduceScene,
    descriptiveAlertsIntroduceSceneForProFree,
  } = protectModuleConfig
  if (route === 'vipStrategyServiceDetail') {
    if (landingEntries.includes(enterFrom)) return 'vipStrategyServiceDetailMiddle'
    if (descriptiveAlertsIntroduceScene.includes(enterFrom)) return 'vipStrategyServiceDetailMiddleForDescriptiveAlerts'
    if (descriptiveAlertsIntroduceSceneForProFree.includes(enterFrom))
      return 'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree'
  }
  // Where plans are sold in the App Store, a message may offer the user another way to pay.
  if (route === HUB && appleFlag && supportAndroidPayScene.includes(enterFrom)) return 'AndroidPayMiddle'
  return undefined
}

/** Whether the edition offers the screen. */
function isAvailable(route: RouteName): boolean {
  const {pageForBuy, pageForFree} = protectModuleConfig
  if (pageForBuy.includes(route) && !enabledSupportBuy) return false
  if (pageForFree.includes(route) && !supportFree) return false
  return true
}
