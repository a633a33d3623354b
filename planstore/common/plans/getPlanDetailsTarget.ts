import type {NavigationTarget} from '../../core/navigation'
import type {MyPlan} from './parseMyPlans'

/** Returns the navigation target for a plan's details. AI insight plans have a plug-in of their own. */
export const getPlanDetailsTarget = ({id, orderId = '', hubStrategyKind}: Partial<MyPlan>): NavigationTarget =>
  hubStrategyKind === 'aiInsight'
    ? {
        host: 'common/startModule',
        params: {mk: 'ai-insight', mn: 'AIInsightIndex', ext: {routeName: 'PlanDetails', orderId}},
      }
    : {route: 'vipStrategyStrategyDetail', params: {strategyId: id}}
