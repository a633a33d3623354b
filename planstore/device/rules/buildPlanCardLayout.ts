import {parseNumber} from '@app/runtime/parse/fields'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import {parsePlan} from '../../core/records/parsePlan'
import {isAiInsightActive, isAiInsightEnding, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'

export interface PlanCardLayout {
  /** Whether a plan of any service is active. */
  packageUsing: boolean
  /** Status in the header and on a single card. */
  displayStrategyStatus: string
  /** Service whose introduction and settings open from the header. */
  displayGradeSource: 'vip' | 'aiInsight'
  /** Plan on the single card. */
  firstStrategy: StrategyInfo
  /** Plan that determines the bottom bar and the offers. */
  currentStrategyForFooter: StrategyInfo
  /** Plans on two cards, one above the other, if both services have an active plan. */
  cards?: {vip: StrategyInfo; vipStatus: string; ai: StrategyInfo; aiStatus: string}
  /** Grade that determines the colors of the screen, in lower case. */
  chromePageGrade: string
}

type AiInsight = NonNullable<DeviceStrategyStatus['aiInsightInfo']>

const formatDay = (time?: string | number) =>
  parseNumber(time) === undefined ? time : getYearAndMonthAndDay(parseNumber(time)).replaceAll('-', '/')

/**
 * Converts an AI insight plan to the format of the plan cards. `id` is empty, as the plan's screen is opened by
 * `orderId` instead.
 */
export const normalizeAiInsightStrategy = ({strategyInfo: plan}: AiInsight): StrategyInfo => ({
  ...plan,
  id: '',
  grade: 'aiinsight',
  level: plan.level || 'aiInsight',
  startTime: formatDay(plan.startTime),
  endTime: formatDay(plan.endTime),
})

export const emptyPlan: StrategyInfo = parsePlan({})
const getLowercaseGrade = ({grade}: StrategyInfo) => grade.toLowerCase()

/** Determines which plans the cards show, and with which status. */
export function buildPlanCardLayout({
  strategyStatus,
  strategyList,
  aiInsightInfo: ai,
}: DeviceStrategyStatus): PlanCardLayout {
  const vipPlan = strategyList[0] ?? emptyPlan
  const aiPlan = ai && isAiInsightActive(ai.strategyStatus) ? normalizeAiInsightStrategy(ai) : undefined
  const aiStatus = isAiInsightEnding(ai?.strategyStatus) ? 'soonExpired' : (ai?.strategyStatus ?? '')
  const createLayout = (packageUsing: boolean, shown: StrategyInfo, chromePageGrade: string): PlanCardLayout => ({
    packageUsing,
    displayStrategyStatus: strategyStatus,
    displayGradeSource: 'vip',
    firstStrategy: shown,
    currentStrategyForFooter: shown,
    chromePageGrade,
  })

  if (isCloudPlanActive(strategyStatus)) {
    if (vipPlan.serviceTime && aiPlan?.serviceTime) {
      const cards = {vip: vipPlan, vipStatus: strategyStatus, ai: aiPlan, aiStatus}
      return {...createLayout(true, vipPlan, getLowercaseGrade(vipPlan) || 'aiinsight'), cards}
    }
    const shown = !vipPlan.serviceTime && aiPlan?.serviceTime ? aiPlan : vipPlan
    return createLayout(true, shown, getLowercaseGrade(vipPlan) || getLowercaseGrade(shown))
  }
  if (!aiPlan) return createLayout(false, vipPlan, getLowercaseGrade(vipPlan))
  return {...createLayout(true, aiPlan, 'aiinsight'), displayStrategyStatus: aiStatus, displayGradeSource: 'aiInsight'}
}
