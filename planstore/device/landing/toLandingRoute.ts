import type {CommonParams, RouteName} from '../../core/routes'
import type {LandingDecision} from './getInitialDecision'

/** Returns the screen for a decision, and the params to add to those of the landing screen. */
export function toLandingRoute(decision: LandingDecision, startTime?: number): {name: RouteName; params: CommonParams} {
  const {deviceStrategyStatus, sdcardStatus, freeInfo, upgradeInfo} = decision
  const pageType = 'fromDeviceMiddle'
  switch (decision.showPage) {
    case 'Goods': {
      const routeName = 'vipStrategyServiceDetailMiddle'
      return {name: 'vipStrategyGoods', params: {pageType, deviceStrategyStatus, sdcardStatus, startTime, routeName}}
    }
    case 'freeStrategy':
      return {name: 'vipStrategyActivateFreeRenewStrategy', params: {pageType, freeInfo, startTime}}
    case 'iosStrategyUpgrade':
      return {name: 'vipStrategyUpgraderForChannel', params: {...upgradeInfo, startTime}}
    // Also handles unknown values, which another app version may have cached.
    default:
      return {name: 'vipStrategyServiceDetail', params: {startTime}}
  }
}
