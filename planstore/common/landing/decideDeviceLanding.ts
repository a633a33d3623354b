import type {FreePlans} from '../../core/goods/parseFreePlans'
import {isAiInsightActive, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {enabledSupportBuy, supportFree} from '../../core/settings/editionSwitches'
import type {UpgradeCheck} from './checkUpgradeForIOS'

/** Screen to open for a camera, and the reason for it. The other fields are parameters for that screen. */
export interface DeviceLandingDecision {
  showPage: 'deviceManage' | 'Goods' | 'freeStrategy' | 'iosStrategyUpgrade'
  reason:
    | 'usingStrategy'
    | 'hasUnused'
    | 'noFreeStrategy'
    | 'hasFreeStrategy'
    | 'supportIosStrategyUpgrade'
    | 'hasFreeStrategyAndCantUpgrade'
    | 'notSupportFree'
    | 'requestError'
  deviceStrategyStatus?: string
  sdcardStatus?: unknown
  freeInfo?: object
  upgradeInfo?: UpgradeCheck['upgradeInfo']
}

export interface LandingFacts {
  status: DeviceStrategyStatus
  /** Whether a plan that was already bought has room for the camera. */
  unused: boolean
  sdcardStatus?: unknown
  /**
   * The camera's free plans, and a possible upgrade of an App Store plan. Only set if plans are sold through the App
   * Store.
   */
  apple?: {freePlans: FreePlans; upgrade: UpgradeCheck}
}

const hasActivePlanOrUnlimitedData = ({strategyStatus, unlimitedFlowFlag, aiInsightInfo}: DeviceStrategyStatus) =>
  isCloudPlanActive(strategyStatus) || unlimitedFlowFlag || isAiInsightActive(aiInsightInfo?.strategyStatus)

export const hasFreeOffer = ({strategyStatus, freeStrategyStatus, fourBall, firstPeriodFree}: DeviceStrategyStatus) =>
  (freeStrategyStatus === 'existNotUsed' && !fourBall) || (strategyStatus === 'expired' && firstPeriodFree)

const hasFreeStarterOffer = ({canFree, plainFree}: FreePlans) => canFree && plainFree?.level.toLowerCase() === 'starter'

/**
 * Whether the camera's free plan takes precedence over upgrading an App Store plan. Only free Starter plans and trials
 * do.
 */
export const isFreePlanPreferred = (freePlans: FreePlans): boolean =>
  hasFreeStarterOffer(freePlans) || freePlans.trials.length > 0

export function decideDeviceLanding({status, unused, sdcardStatus, apple}: LandingFacts): DeviceLandingDecision {
  if (hasActivePlanOrUnlimitedData(status)) return {showPage: 'deviceManage', reason: 'usingStrategy'}
  if (unused) return {showPage: 'deviceManage', reason: 'hasUnused'}
  if (!hasFreeOffer(status) && enabledSupportBuy)
    return {showPage: 'Goods', reason: 'noFreeStrategy', deviceStrategyStatus: status.strategyStatus, sdcardStatus}
  if (!apple)
    return supportFree
      ? {showPage: 'freeStrategy', reason: 'hasFreeStrategy'}
      : {showPage: 'deviceManage', reason: 'notSupportFree'}
  const {freePlans, upgrade} = apple
  const freeInfo = freePlans.sent
  if (isFreePlanPreferred(freePlans) && supportFree)
    return {showPage: 'freeStrategy', reason: 'hasFreeStrategy', freeInfo}
  if (upgrade.needUpgrade && enabledSupportBuy)
    return {showPage: 'iosStrategyUpgrade', reason: 'supportIosStrategyUpgrade', upgradeInfo: upgrade.upgradeInfo}
  return supportFree
    ? {showPage: 'freeStrategy', reason: 'hasFreeStrategyAndCantUpgrade', freeInfo}
    : {showPage: 'deviceManage', reason: 'notSupportFree'}
}
