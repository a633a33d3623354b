import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {withoutStaleDates} from './withoutStaleDates'

/** Parses a camera's cached plans, removing dates that may be outdated. */
export function parseCachedStatus(raw: unknown): DeviceStrategyStatus {
  const status = parseDeviceStatus(raw)
  const strategyList = status.strategyList.map(withoutStaleDates)
  const {aiInsightInfo} = status
  if (!aiInsightInfo) return {...status, strategyList}
  const strategyInfo = withoutStaleDates(aiInsightInfo.strategyInfo)
  return {...status, strategyList, aiInsightInfo: {...aiInsightInfo, strategyInfo}}
}
