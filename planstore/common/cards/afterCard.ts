import type {Target} from '../../core/go'
import type {Routes} from '../../core/routes'
import type {UsedCard} from './giftCard'

/** Where a used card leads: to what became of it, or to the user's plans when nobody knows that. */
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
