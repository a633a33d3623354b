import type {Target} from '../../core/go'
import type {HubRow} from './hubRows'

/** Returns where to open a plan's details. For AI insight plans, that's a plug-in of their own. */
export const planTarget = ({id, orderId = '', hubStrategyKind}: Partial<HubRow>): Target =>
  hubStrategyKind === 'aiInsight'
    ? {
        host: 'common/startModule',
        params: {mk: 'ai-insight', mn: 'AIInsightIndex', ext: {routeName: 'PlanDetails', orderId}},
      }
    : {route: 'vipStrategyStrategyDetail', params: {strategyId: id}}
