import type {Target} from '../../core/go'
import type {HubRow} from './hubRows'

/** Where a plan's details are: those of AI insight in a plug-in of its own. */
export const planTarget = ({id, orderId = '', hubStrategyKind}: Partial<HubRow>): Target =>
  hubStrategyKind === 'aiInsight'
    ? {
        host: 'common/startModule',
        params: {mk: 'ai-insight', mn: 'AIInsightIndex', ext: {routeName: 'PlanDetails', orderId}},
      }
    : {route: 'vipStrategyStrategyDetail', params: {strategyId: id}}
