import {parseFlag, parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {omitUnrenderableFields, parseStrings} from './fields'
import type {StrategyInfo} from './types'

const displayedFields = ['id', 'startTime', 'endTime', 'nextDeductTime', 'operateId', 'orderId', 'strategyType']

/** Fields that only some responses have, with the function that parses each. */
const optionalFields: Record<string, (value: unknown) => unknown> = {
  strategyOwnerEmail: parseString,
  strategyOwnerIcon: parseString,
  subscriptionStatus: parseString,
  downgradeStatus: Number,
  downgrade: parseFlag,
  deviceSupport: value => String(value) !== 'false',
}

/** Parses the optional fields of a plan. Missing ones stay missing, as they would replace those of an earlier response. */
const parseOptionalFields = (plan: Record<string, unknown>): Partial<StrategyInfo> =>
  Object.fromEntries(
    Object.entries(optionalFields)
      .filter(([name]) => plan[name] !== undefined)
      .map(([name, parse]) => [name, parse(plan[name])]),
  )

/**
 * Parses a plan from any server response. Some responses use other field names for the camera counts and the benefits.
 */
export function parsePlan(raw: unknown): StrategyInfo {
  const plan = omitUnrenderableFields(toRecord(raw) ?? {}, displayedFields)
  return {
    ...plan,
    ...parseOptionalFields(plan),
    strategyName: parseString(plan.strategyName),
    grade: parseString(plan.grade || plan.level),
    level: parseString(plan.level || plan.grade),
    strategyStatus: parseString(plan.strategyStatus),
    renewFlag: parseFlag(plan.renewFlag),
    freeFlag: parseFlag(plan.freeFlag),
    serviceTime: parseNumber(plan.serviceTime),
    remaindDays: parseNumber(plan.remaindDays),
    allowDeviceNum: parseNumber(plan.allowDeviceNum) ?? parseNumber(plan.allowDeviceNumber) ?? 0,
    bindDeviceNum: parseNumber(plan.bindDeviceNum) ?? parseNumber(plan.bindDeviceNumber) ?? 0,
    virtualCamera: parseNumber(plan.virtualCamera),
    rightList: parseStrings(plan.rightList ?? plan.rightsList),
  }
}
