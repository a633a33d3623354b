import {hasNoPlan, isAiInsightActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import type {PlanCardLayout} from './buildPlanCardLayout'

export type BottomBarMode = 'tryFree' | 'renewFree' | 'buy' | 'none'
/** Conditions for a camera's offers that depend on the user or the edition. */
export interface OfferSettings {
  isShare: boolean
  supportFree: boolean
}

export function getFreeOfferFlags(status: DeviceStrategyStatus, supportFree: boolean) {
  const {freeStrategyStatus, fourBall, strategyList, strategyStatus, firstPeriodFree, aiInsightInfo} = status
  const usesMobileData = fourBall || status.unlimitedFlowFlag
  const canClaim = freeStrategyStatus === 'existNotUsed' && !usesMobileData && strategyList.length === 0
  return {
    /** Whether a free plan can be claimed in this edition. */
    showFreeStrategy: canClaim && supportFree && !isAiInsightActive(aiInsightInfo?.strategyStatus),
    /** Whether a plan with a free first period is available, even if this edition doesn't offer free plans. */
    showFreeAgain: firstPeriodFree && (freeStrategyStatus === 'using' || strategyStatus === 'expired'),
  }
}

export function canPurchase(status: DeviceStrategyStatus, {packageUsing}: PlanCardLayout, isShare: boolean): boolean {
  if (!isShare) return true
  // Users of a shared camera can only buy a plan while none is active.
  if (status.aiInsightInfo) return !packageUsing
  return hasNoPlan(status.strategyStatus)
}

export function getBottomBarMode(
  status: DeviceStrategyStatus,
  layout: PlanCardLayout,
  {isShare, supportFree}: OfferSettings,
): BottomBarMode {
  // If a cloud plan renews, there is nothing to sell. A renewing AI insight add-on doesn't replace a plan, so plans are
  // still offered.
  if (layout.displayGradeSource === 'vip' && layout.currentStrategyForFooter.renewFlag) return 'none'
  const {showFreeStrategy, showFreeAgain} = getFreeOfferFlags(status, supportFree)
  if (supportFree && showFreeAgain) return 'renewFree'
  if (showFreeStrategy) return 'tryFree'
  return canPurchase(status, layout, isShare) ? 'buy' : 'none'
}
