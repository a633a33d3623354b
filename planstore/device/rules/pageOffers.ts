import {aiActive, hasNoPlan} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import type {PlanCardLayout} from './planCardLayout'

export type BottomBarMode = 'tryFree' | 'renewFree' | 'buy' | 'none'
/** User and edition settings that affect a camera's offers. */
export interface OfferSettings {
  isShare: boolean
  supportFree: boolean
}

export function freeOfferFlags(status: DeviceStrategyStatus, supportFree: boolean) {
  const {freeStrategyStatus, fourBall, strategyList, strategyStatus, firstPeriodFree, aiInsightInfo} = status
  const isBarred = fourBall || status.unlimitedFlowFlag
  const canClaim = freeStrategyStatus === 'existNotUsed' && !isBarred && strategyList.length === 0
  return {
    /** Whether a free plan can be claimed. */
    showFreeStrategy: canClaim && supportFree && !aiActive(aiInsightInfo?.strategyStatus),
    /** Whether a plan with a free first period is available. */
    showFreeAgain: firstPeriodFree && (freeStrategyStatus === 'using' || strategyStatus === 'expired'),
  }
}

export function canPurchase(status: DeviceStrategyStatus, {packageUsing}: PlanCardLayout, isShare: boolean): boolean {
  if (!isShare) return true
  return status.aiInsightInfo ? !packageUsing : hasNoPlan(status.strategyStatus)
}

export function bottomBarMode(
  status: DeviceStrategyStatus,
  layout: PlanCardLayout,
  {isShare, supportFree}: OfferSettings,
): BottomBarMode {
  // A renewing cloud plan needs no bar. A renewing AI insight add-on does, as it doesn't replace a plan.
  if (layout.displayGradeSource === 'vip' && layout.currentStrategyForFooter.renewFlag) return 'none'
  const {showFreeStrategy, showFreeAgain} = freeOfferFlags(status, supportFree)
  if (supportFree && showFreeAgain) return 'renewFree'
  if (showFreeStrategy) return 'tryFree'
  return canPurchase(status, layout, isShare) ? 'buy' : 'none'
}
