import {parseFlag} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../records/fields'
import {type PlanPeriod, parsePlanPeriod, parseTrial, type Trial} from './parseTrial'

/** Free plans and trials for a camera. */
export interface FreePlans {
  canFree: boolean
  /** Whether an App Store order describes the free period instead of the plan that follows it. */
  newFreeConfigFlag: boolean
  /** Free plan that doesn't renew. */
  plainFree?: PlanPeriod | undefined
  /** All trials in the server's order, including those that can't be sold. */
  trials: Trial[]
  /** Unparsed response, which is passed to the next screen. */
  response: object
}

/** Parses free plans and trials from a server response, the cache or another screen's parameters. */
export function parseFreePlans(raw: unknown): FreePlans {
  const response = toRecord(raw) ?? {}
  const {canFree, newFreeConfigFlag, freeGoodsInfo, freeRenewGoodsList} = response
  return {
    canFree: parseFlag(canFree),
    newFreeConfigFlag: parseFlag(newFreeConfigFlag),
    plainFree: freeGoodsInfo ? parsePlanPeriod(toRecord(freeGoodsInfo)?.specObject) : undefined,
    trials: parseRecords(freeRenewGoodsList).map(parseTrial),
    response,
  }
}
