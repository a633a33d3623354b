import type {FreePlans} from '../../core/goods/parseFreePlans'
import {isAiInsightActive, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {enabledSupportBuy, supportFree} from '../../core/settings/editionSwitches'
import type {UpgradeCheck, UpgradeParams} from './checkUpgradeForIOS'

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
  freeInfo?: object | undefined
  upgradeInfo?: UpgradeParams
}

export interface LandingFacts {
  status: DeviceStrategyStatus
  /** Whether a plan that was already bought has room for the camera. */
  hasUnused: boolean
  sdcardStatus?: unknown
  /**
   * The camera's free plans, and a possible upgrade of an App Store plan. Only set if plans are sold through the App
   * Store.
   */
  appStore?: {freePlans: FreePlans; upgrade: UpgradeCheck}
}

const hasActivePlanOrUnlimitedData = ({strategyStatus, unlimitedFlowFlag, aiInsightInfo}: DeviceStrategyStatus) =>
  isCloudPlanActive(strategyStatus) || unlimitedFlowFlag || isAiInsightActive(aiInsightInfo?.strategyStatus)

/** Whether the camera can get a free plan, or a free period after an expired plan. */
export function hasFreeOffer({
  strategyStatus,
  freeStrategyStatus,
  fourBall,
  firstPeriodFree,
}: DeviceStrategyStatus): boolean {
  const hasFreePlan = freeStrategyStatus === 'existNotUsed' && !fourBall
  const hasFreePeriod = strategyStatus === 'expired' && firstPeriodFree
  return hasFreePlan || hasFreePeriod
}

const hasFreeStarterOffer = ({canFree, plainFree}: FreePlans) => canFree && plainFree?.level.toLowerCase() === 'starter'

/**
 * Whether the camera's free plan takes precedence over upgrading an App Store plan. Only free Starter plans and trials
 * do.
 */
export const isFreePlanPreferred = (freePlans: FreePlans): boolean =>
  hasFreeStarterOffer(freePlans) || freePlans.trials.length > 0

/** Decides which screen to open for a camera: its plan, the store, its free plans or an App Store upgrade. */
export function decideDeviceLanding({status, hasUnused, sdcardStatus, appStore}: LandingFacts): DeviceLandingDecision {
  if (hasActivePlanOrUnlimitedData(status)) return {showPage: 'deviceManage', reason: 'usingStrategy'}
  if (hasUnused) return {showPage: 'deviceManage', reason: 'hasUnused'}
  if (!hasFreeOffer(status) && enabledSupportBuy)
    return {showPage: 'Goods', reason: 'noFreeStrategy', deviceStrategyStatus: status.strategyStatus, sdcardStatus}

  // From here on, the camera has a free offer or the edition has no store.
  const freeInfo = appStore?.freePlans.response
  const isFreePlanFirst = !appStore || isFreePlanPreferred(appStore.freePlans)
  if (supportFree && isFreePlanFirst) return {showPage: 'freeStrategy', reason: 'hasFreeStrategy', freeInfo}
  if (enabledSupportBuy && appStore?.upgrade.needUpgrade) {
    const {upgradeInfo} = appStore.upgrade
    return {showPage: 'iosStrategyUpgrade', reason: 'supportIosStrategyUpgrade', upgradeInfo}
  }
  if (supportFree) return {showPage: 'freeStrategy', reason: 'hasFreeStrategyAndCantUpgrade', freeInfo}
  return {showPage: 'deviceManage', reason: 'notSupportFree'}
}
