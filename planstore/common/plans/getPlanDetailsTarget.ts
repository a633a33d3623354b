import type {NavigationTarget} from '../../core/navigation'
import type {MyPlan} from './parseMyPlans'

/** Returns the navigation target for a plan's details. AI insight plans have a plug-in of their own. */
export function getPlanDetailsTarget({id, orderId = '', hubStrategyKind}: Partial<MyPlan>): NavigationTarget {
  if (hubStrategyKind !== 'aiInsight') return {route: 'vipStrategyStrategyDetail', params: {strategyId: id}}
  const ext = {routeName: 'PlanDetails', orderId}
  return {host: 'common/startModule', params: {mk: 'ai-insight', mn: 'AIInsightIndex', ext}}
}
