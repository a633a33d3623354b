import type {NavigationTarget} from '../../core/navigation'
import type {Routes} from '../../core/routes'
import type {RedeemedCard} from './giftCard'

/**
 * Returns the screen that follows a redeemed card: the result screen for its plan, or the user's plans if the plan is
 * unknown.
 */
export const getRedeemedCardTarget = (
  {strategyId}: RedeemedCard,
  resultParams: Pick<Routes['vipStrategyResult'], 'customInfo' | 'deviceInfo'>,
): NavigationTarget =>
  strategyId
    ? {
        route: 'vipStrategyResult',
        how: 'replace',
        params: {...resultParams, strategyRouteInfo: {strategyId, type: 'card'}},
      }
    : {route: 'vipStrategyIndex', how: 'pastOffers'}
