import {hasNoPlan, isAiInsightActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import type {PlanCardLayout} from './buildPlanCardLayout'

export type BottomBarMode = 'tryFree' | 'renewFree' | 'buy' | 'none'

interface OfferFacts extends ReturnType<typeof getFreeOfferFlags> {
  /** Whether this edition offers free plans. */
  supportFree: boolean
  /** Whether the user may buy a plan for this camera. */
  mayBuy: boolean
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
  {displayGradeSource, currentStrategyForFooter}: PlanCardLayout,
  {showFreeStrategy, showFreeAgain, supportFree, mayBuy}: OfferFacts,
): BottomBarMode {
  // If the current plan renews, there is nothing to sell, unless AI insight is the only active service. That add-on
  // doesn't replace a plan.
  if (displayGradeSource === 'vip' && currentStrategyForFooter.renewFlag) return 'none'
  if (supportFree && showFreeAgain) return 'renewFree'
  if (showFreeStrategy) return 'tryFree'
  return mayBuy ? 'buy' : 'none'
}
