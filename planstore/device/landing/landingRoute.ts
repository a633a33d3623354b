import type {CommonParams, RouteName} from '../../core/routes'
import type {Decision} from './knownDecision'

/** The screen of a decision, and what it gets beside the landing's own parameters. */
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
    // Also for a page that only another version knows: the camera's own asks anew.
    default:
      return {name: 'vipStrategyServiceDetail', params: {startTime}}
  }
}
