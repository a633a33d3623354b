import {flag, number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {plain, texts} from './fields'
import type {StrategyInfo} from './types'

const shown = ['id', 'startTime', 'endTime', 'nextDeductTime', 'operateId', 'orderId', 'strategyType']

/**
 * Parses a plan from any server response. Some responses use other names for the numbers of cameras and the benefits.
 */
export function readPlan(raw: unknown): StrategyInfo {
  const plan = plain(recordOf(raw) ?? {}, shown)
  return {
    ...plan,
    strategyName: text(plan.strategyName),
    grade: text(plan.grade || plan.level),
    level: text(plan.level || plan.grade),
    strategyStatus: text(plan.strategyStatus),
    renewFlag: flag(plan.renewFlag),
    freeFlag: flag(plan.freeFlag),
    serviceTime: number(plan.serviceTime),
    remaindDays: number(plan.remaindDays),
    allowDeviceNum: number(plan.allowDeviceNum) ?? number(plan.allowDeviceNumber) ?? 0,
    bindDeviceNum: number(plan.bindDeviceNum) ?? number(plan.bindDeviceNumber) ?? 0,
    virtualCamera: number(plan.virtualCamera),
    rightList: texts(plan.rightList ?? plan.rightsList),
  }
}
