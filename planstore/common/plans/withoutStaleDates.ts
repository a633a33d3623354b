import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'
import {isRenewalMissed} from './isRenewalMissed'

/**
 * Removes the dates from a cached plan whose renewal date has passed, as only the server knows whether the renewal was
 * paid. Expired plans keep theirs.
 */
export const withoutStaleDates = <P extends StrategyInfo>(plan: P): P =>
  plan.renewFlag && plan.strategyStatus !== 'expired' && isRenewalMissed(plan.endTime)
    ? {...plan, startTime: '', endTime: '', remaindDays: undefined}
    : plan

/** Parses a camera's cached plans, removing dates that may be outdated. */
export function parseCachedStatus(raw: unknown): DeviceStrategyStatus {
  const status = parseDeviceStatus(raw)
  const {strategyList, aiInsightInfo: insight} = status
  return {
    ...status,
    strategyList: strategyList.map(withoutStaleDates),
    ...(insight && {aiInsightInfo: {...insight, strategyInfo: withoutStaleDates(insight.strategyInfo)}}),
  }
}
