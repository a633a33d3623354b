import {toRecord} from '@app/runtime/parse/toRecord'
import {parseCameras} from './parseCamera'
import {parsePlan} from './parsePlan'
import type {StrategyDetail} from './types'

/** Parses a plan and the cameras bound to it. */
export function parsePlanDetail(raw: unknown): StrategyDetail {
  const {strategyInfo, deviceList} = toRecord(raw) ?? {}
  return {
    strategyInfo: parsePlan(strategyInfo),
    deviceList: parseCameras(deviceList),
  }
}
