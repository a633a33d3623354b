import {parseNumber} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {serverNow} from '@app/runtime/request/requestTime'
import dayjs from 'dayjs'
import {parseRecords} from '../../core/records/fields'
import {parsePlan} from '../../core/records/parsePlan'
import type {StrategyInfo} from '../../core/records/types'

/** Regular or AI insight plan in a common format, so that lists and cards can treat both the same way. */
export interface MyPlan extends StrategyInfo {
  hubStrategyKind: 'vip' | 'aiInsight'
  /** Key that is unique across both kinds of plans, as their IDs can collide. */
  hubRowKey: string
}

const DAY_MS = 86_400_000
const INSIGHT_GRADE = 'aiInsight'

function parseRegularPlan(raw: object): MyPlan {
  const plan = parsePlan(raw)
  return {
    ...plan,
    level: plan.grade,
    serviceTime: plan.serviceTime ?? 0,
    hubStrategyKind: 'vip',
    hubRowKey: `vip-${plan.id}`,
  }
}

/**
 * Converts an AI insight plan. Its times are in milliseconds, and only `strategyType` tells whether it renews or is
 * free.
 */
function parseInsightPlan(raw: Record<string, unknown>): MyPlan {
  const plan = parsePlan(raw)
  const startTime = parseNumber(raw.startTime)
  const endTime = parseNumber(raw.endTime)
  const insightPlan: MyPlan = {
    ...plan,
    grade: INSIGHT_GRADE,
    level: INSIGHT_GRADE,
    renewFlag: raw.strategyType === 'renew',
    freeFlag: raw.strategyType === 'free',
    startTime: formatDay(startTime),
    endTime: formatDay(endTime),
    hubStrategyKind: 'aiInsight',
    hubRowKey: `ai-${plan.id}`,
  }
  // A plan that hasn't started has no end time, so it keeps the status and the days left that the server sent.
  if (!endTime) return insightPlan
  const timeLeft = endTime - serverNow()
  return {
    ...insightPlan,
    strategyStatus: timeLeft < 0 ? 'expired' : 'using',
    remaindDays: Math.max(0, Math.ceil(timeLeft / DAY_MS)),
  }
}

const formatDay = (time: number | undefined) => (time ? dayjs(time).format('YYYY/MM/DD') : '')

/** Converts a page of the server's list into rows: regular plans first, then AI insight plans. */
export function parseMyPlans(page: unknown): MyPlan[] {
  const {vipList, aiInsightList} = toRecord(page) ?? {}
  return [...parseRecords(vipList).map(parseRegularPlan), ...parseRecords(aiInsightList).map(parseInsightPlan)]
}
