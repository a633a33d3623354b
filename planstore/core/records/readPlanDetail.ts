import {recordOf} from '@app/runtime/read/recordOf'
import {readCameras} from './readCamera'
import {readPlan} from './readPlan'
import type {StrategyDetail} from './types'

/** Parses a plan and the cameras bound to it. */
export function readPlanDetail(raw: unknown): StrategyDetail {
  const {strategyInfo, deviceList} = recordOf(raw) ?? {}
  return {
    strategyInfo: readPlan(strategyInfo),
    deviceList: readCameras(deviceList),
  }
}
