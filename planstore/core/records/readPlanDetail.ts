import {recordOf} from '@app/runtime/read/recordOf'
import {records} from './fields'
import {readPlan} from './readPlan'
import type {StrategyDetail, StrategyDevice} from './types'

/** A plan with the cameras that are bound to it. */
export function readPlanDetail(raw: unknown): StrategyDetail {
  const {strategyInfo, deviceList} = recordOf(raw) ?? {}
  return {
    strategyInfo: readPlan(strategyInfo),
    deviceList: records(deviceList).filter(({deviceId}) => deviceId) as StrategyDevice[],
  }
}
