import {parseNumber, parseString} from '@app/runtime/parse/fields'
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
const GRADE = 'aiInsight'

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
  const [start, end] = [parseNumber(raw.startTime), parseNumber(raw.endTime)]
  const day = (time?: number) => (time ? dayjs(time).format('YYYY/MM/DD') : '')
  // A plan that hasn't started has no end time, so it keeps the days left that the server sent.
  const timeLeft = end && end - serverNow()
  return {
    ...plan,
    grade: GRADE,
    level: GRADE,
    renewFlag: raw.strategyType === 'renew',
    freeFlag: raw.strategyType === 'free',
    startTime: day(start),
    endTime: day(end),
    ...(timeLeft && {
      strategyStatus: timeLeft < 0 ? 'expired' : 'using',
      remaindDays: Math.max(0, Math.ceil(timeLeft / DAY_MS)),
    }),
    hubStrategyKind: 'aiInsight',
    hubRowKey: `ai-${plan.id}`,
  }
}

/** Converts a page of the server's list into rows: regular plans first, then AI insight plans. */
export function parseMyPlans(page: unknown): MyPlan[] {
  const {vipList, aiInsightList} = toRecord(page) ?? {}
  return [...parseRecords(vipList).map(parseRegularPlan), ...parseRecords(aiInsightList).map(parseInsightPlan)]
}

const SOON_DAYS = 7

/**
 * Returns the translation key for the badge in a card's corner, if any. Auto-renewal and free trials take precedence
 * over an upcoming end.
 */
export function getPlanBadgeKey(
  row: Partial<MyPlan>,
  isInsight = row.hubStrategyKind === 'aiInsight',
): string | undefined {
  const type = parseString(row.strategyType).toLowerCase()
  if (isInsight ? type === 'renew' : row.renewFlag) return 'service.type.autorenew'
  if (isInsight ? type === 'free' : row.freeFlag) return 'service_introduction_available_for_trial'
  const days = row.remaindDays ?? -1
  const endsSoon = days >= 0 && days < SOON_DAYS
  return endsSoon && (!isInsight || type === 'charge') ? 'play_vip_expire_soon' : undefined
}
