import {toRecord} from '@app/runtime/parse/toRecord'
import type {UpgradeCheck} from '../../common/landing/checkUpgradeForIOS'
import {isFreePlanPreferred} from '../../common/landing/decideDeviceLanding'
import type {FreePlans} from '../../core/goods/parseFreePlans'
import {isForSale} from '../../core/goods/parseOffers'
import {parseRecords} from '../../core/records/fields'
import {parsePlan} from '../../core/records/parsePlan'
import type {RouteName, Routes} from '../../core/routes'

export interface FreeLandingFacts {
  paysByApple: boolean
  /** Whether the camera has an active plan. */
  hasPlan: boolean
  /** Whether one of the user's plans has room for the camera. */
  hasUnused: boolean
  freePlans: FreePlans
  /** Result of checking whether an App Store subscription could be upgraded to cover the camera. */
  appStoreUpgrade: UpgradeCheck
  /** Upgrade offers for plans bought elsewhere, as an unparsed server response. Undefined if the request failed. */
  upgradeOffers: unknown
}

type RouteWithParams<N extends RouteName> = {name: N; params: Partial<Routes[N]>}
export type FreeLandingRoute =
  | RouteWithParams<'vipStrategyUnUsed'>
  | RouteWithParams<'vipStrategyActivateFreeRenewStrategy'>
  | RouteWithParams<'vipStrategyUpgraderForChannel'>
  | RouteWithParams<'vipStrategyUpgradePackageByDeviceNum'>
  | RouteWithParams<'vipStrategyServiceDetail'>

/**
 * Chooses the screen for a user who opens the free offers for a camera: the user's unused plans first, then free offers
 * and upgrades.
 */
export function decideFreeLanding({
  paysByApple,
  hasPlan,
  hasUnused,
  freePlans,
  appStoreUpgrade,
  upgradeOffers,
}: FreeLandingFacts): FreeLandingRoute {
  if (hasUnused) return {name: 'vipStrategyUnUsed', params: {}}

  const freeTrialScreen: FreeLandingRoute = {
    name: 'vipStrategyActivateFreeRenewStrategy',
    params: {freeInfo: freePlans.response},
  }
  // If the camera already has a plan, the free trial screen leads on by itself, either to a payment result that the
  // user hasn't seen or to the camera's screen.
  if (hasPlan && !freePlans.canFree) return freeTrialScreen

  if (paysByApple) {
    if (!appStoreUpgrade.needUpgrade || isFreePlanPreferred(freePlans)) return freeTrialScreen
    return {name: 'vipStrategyUpgraderForChannel', params: {...appStoreUpgrade.upgradeInfo, fromFree: true}}
  }

  const hasTrial = freePlans.trials.some(isForSale)
  const upgradeInfo = toRecord(upgradeOffers)
  const hasUpgrade = parseRecords(upgradeInfo?.upgradeGoods).length > 0
  // An upgrade only replaces trials. Without them, the free trial screen shows the free plan or says that there is none.
  if (hasTrial && hasUpgrade) {
    const planToUpgrade = parsePlan(upgradeInfo?.originalStrategy)
    return {name: 'vipStrategyUpgradePackageByDeviceNum', params: {strategyId: planToUpgrade.id, upgradeInfo}}
  }
  return freeTrialScreen
}
