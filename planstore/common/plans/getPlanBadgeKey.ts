import {parseString} from '@app/runtime/parse/fields'
import type {MyPlan} from './parseMyPlans'

const SOON_DAYS = 7
export const ENDS_SOON_KEY = 'play_vip_expire_soon'

/**
 * Returns the translation key for the badge in a card's corner, if any. Auto-renewal and free trials take precedence
 * over an upcoming end.
 */
export function getPlanBadgeKey(plan: Partial<MyPlan>): string | undefined {
  const isInsight = plan.hubStrategyKind === 'aiInsight'
  // AI insight plans go by this type instead of flags. The server may write it in any case.
  const insightType = parseString(plan.strategyType).toLowerCase()
  const renews = isInsight ? insightType === 'renew' : plan.renewFlag
  if (renews) return 'service.type.autorenew'
  const isFree = isInsight ? insightType === 'free' : plan.freeFlag
  if (isFree) return 'service_introduction_available_for_trial'

  const daysLeft = plan.remaindDays ?? -1
  const endsSoon = daysLeft >= 0 && daysLeft < SOON_DAYS
  const canEnd = !isInsight || insightType === 'charge'
  return endsSoon && canEnd ? ENDS_SOON_KEY : undefined
}
