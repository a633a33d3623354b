import type {Target} from '../../core/go'
import type {Routes} from '../../core/routes'
import type {UsedCard} from './giftCard'

/**
 * Returns the screen that follows a redeemed card: the result screen for its plan, or the user's plans if the plan is
 * unknown.
 */
export const afterCard = (
  {strategyId}: UsedCard,
  shown: Pick<Routes['vipStrategyResult'], 'customInfo' | 'deviceInfo'>,
): Target =>
  strategyId
    ? {
        route: 'vipStrategyResult',
        how: 'replace',
        params: {...shown, strategyRouteInfo: {strategyId, type: 'card'}},
      }
    : {route: 'vipStrategyIndex', how: 'pastOffers'}
