import type {StrategyInfo} from '../../core/records/types'
import {isRenewalMissed} from './isRenewalMissed'

/**
 * Removes the dates from a cached plan whose renewal date has passed, as only the server knows whether the renewal was
 * paid. Expired plans keep theirs.
 */
export function withoutStaleDates<P extends StrategyInfo>(plan: P): P {
  const isStale = plan.renewFlag && plan.strategyStatus !== 'expired' && isRenewalMissed(plan.endTime)
  return isStale ? {...plan, startTime: '', endTime: '', remaindDays: undefined} : plan
}
