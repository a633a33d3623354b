import {isSharedDevice} from '../../core/records/isSharedDevice'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {hasNoPlan, isAiInsightActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus} from '../../core/records/types'
import type {Id} from '../../core/types'
import {buildPlanCardLayout, type PlanCardLayout} from './buildPlanCardLayout'
import {type BenefitFlags, getBenefitFlags} from './getBenefitFlags'
import {type BottomBarMode, canPurchase, getBottomBarMode, getFreeOfferFlags} from './getBottomBarMode'

export interface PlanFactsSettings {
  userId: string
  supportFree: boolean
}

/** What a camera's status alone says about its plans, its benefits and what can be bought for it. */
export interface PlanFacts extends PlanCardLayout {
  /** Whether the status has been loaded. Until then, nothing is sold. */
  isKnown: boolean
  isShare: boolean
  /** What the bottom bar offers. */
  mode: BottomBarMode
  /** Whether the user may buy a plan for this camera. */
  mayBuy: boolean
  showFreeStrategy: boolean
  /** Whether a free plan or a free first period is available, even if no button offers it. */
  isFreeAvailable: boolean
  /** Whether the screen may recommend offers, as the camera has no plan and the user can't claim a free one. */
  mayRecommendOffers: boolean
  /**
   * Whether the camera has no active cloud plan. If AI insight isn't active either, the screen shows the introduction
   * instead of the benefits.
   */
  noActivePlan: boolean
  benefits: BenefitFlags
  /** Plan whose benefits the server lists. Empty for AI insight, undefined without a plan. */
  planId: Id | undefined
}

const emptyStatus = parseDeviceStatus({})

function getPlanId({strategyList, aiInsightInfo}: DeviceStrategyStatus): Id | undefined {
  const aiInsightId = isAiInsightActive(aiInsightInfo?.strategyStatus) ? '' : undefined
  return strategyList[0]?.id ?? aiInsightId
}

/** Evaluates a camera's status for the current user. */
export function getPlanFacts(
  loadedStatus: DeviceStrategyStatus | undefined,
  {userId, supportFree}: PlanFactsSettings,
): PlanFacts {
  const isKnown = loadedStatus !== undefined
  const status = loadedStatus ?? emptyStatus
  const isShare = isSharedDevice(status.deviceInfo, userId)
  const layout = buildPlanCardLayout(status)
  const freeFlags = getFreeOfferFlags(status, supportFree)
  const {showFreeStrategy, showFreeAgain} = freeFlags
  const mayBuy = isKnown && canPurchase(status, layout, isShare)
  return {
    ...layout,
    isKnown,
    isShare,
    mode: getBottomBarMode(layout, {...freeFlags, supportFree, mayBuy}),
    mayBuy,
    showFreeStrategy,
    isFreeAvailable: showFreeStrategy || showFreeAgain,
    mayRecommendOffers: mayBuy && !layout.currentStrategyForFooter.serviceTime && !showFreeStrategy,
    noActivePlan: hasNoPlan(status.strategyStatus),
    benefits: getBenefitFlags(status),
    planId: getPlanId(status),
  }
}
