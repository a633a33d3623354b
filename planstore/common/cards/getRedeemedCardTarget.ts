import type {NavigationTarget} from '../../core/navigation'
import type {Routes} from '../../core/routes'
import type {RedeemedCard} from './giftCard'

/**
 * Returns the screen that follows a redeemed card: the result screen for its plan, or the user's plans if the plan is
 * unknown.
 */
export function getRedeemedCardTarget(
  {strategyId}: RedeemedCard,
  resultParams: Pick<Routes['vipStrategyResult'], 'customInfo' | 'deviceInfo'>,
): NavigationTarget {
  if (!strategyId) return {route: 'vipStrategyIndex', how: 'pastOffers'}
  const params = {...resultParams, strategyRouteInfo: {strategyId, type: 'card'}}
  return {route: 'vipStrategyResult', how: 'replace', params}
}
