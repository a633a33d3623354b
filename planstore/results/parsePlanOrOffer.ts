import {toRecord} from '@app/runtime/parse/toRecord'
import dayjs from 'dayjs'
import {parsePlan} from '../core/records/parsePlan'
import type {StrategyInfo} from '../core/records/types'

/** Parses a plan, or an offer that is shown in place of a plan. */
export function parsePlanOrOffer(raw: unknown): StrategyInfo {
  const plan = parsePlan(raw)
  // Plans have a boolean here, but offers have "renew" or "no".
  const isOfferWithoutRenewal = toRecord(raw)?.renewFlag === 'no'
  const renewFlag = plan.renewFlag && !isOfferWithoutRenewal
  if (typeof plan.endTime !== 'number') return {...plan, renewFlag}
  return {...plan, renewFlag, endTime: dayjs(plan.endTime).format('YYYY/MM/DD')}
}
