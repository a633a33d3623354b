import type {CommonParams, RouteName} from '../../core/routes'
import type {Decision} from './knownDecision'

/** Returns the screen for a decision, and the params to add to those of the landing screen. */
export function landingRoute(decision: Decision, startTime?: number): {name: RouteName; params: CommonParams} {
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
    // Also the fallback for a value cached by a different app version: this screen fetches its own data.
    default:
      return {name: 'vipStrategyServiceDetail', params: {startTime}}
  }
}
