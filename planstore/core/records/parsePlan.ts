import {flag, number, text} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {omitObjectFields, texts} from './fields'
import type {StrategyInfo} from './types'

const displayedFields = ['id', 'startTime', 'endTime', 'nextDeductTime', 'operateId', 'orderId', 'strategyType']

/**
 * Parses a plan from any server response. Some responses use other field names for the camera counts and the benefits.
 */
export function parsePlan(raw: unknown): StrategyInfo {
  const plan = omitObjectFields(toRecord(raw) ?? {}, displayedFields)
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
