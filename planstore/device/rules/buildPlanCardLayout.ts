import {parseNumber} from '@app/runtime/parse/fields'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import {parsePlan} from '../../core/records/parsePlan'
import {isAiInsightActive, isAiInsightEnding, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'

export interface CameraPlan {
  plan: StrategyInfo
  status: string
}

export interface PlanCardLayout {
  /** Whether a plan of any service is active. */
  packageUsing: boolean
  /** Status in the header. */
  displayStrategyStatus: string
  /** Service whose introduction and settings open from the header. */
  displayGradeSource: 'vip' | 'aiInsight'
  /** First or only plan of the camera, which determines the bottom bar and the offers. */
  currentStrategyForFooter: StrategyInfo
  /** The camera's plans: one, or one per service if both are active. */
  cardPlans: [CameraPlan, ...CameraPlan[]]
  /** Grade of the plan that determines the colors of the screen, in lower case. Empty without a plan. */
  chromePageGrade: string
}

type AiInsight = NonNullable<DeviceStrategyStatus['aiInsightInfo']>

/** Grade of AI insight plans, which determines the colors of the screen. */
const AI_INSIGHT_GRADE = 'aiinsight'

/** Converts a timestamp to a date such as "2026/06/11". Returns other values unchanged. */
function formatDay(time?: string | number) {
  const timestamp = parseNumber(time)
  if (timestamp === undefined) return time
  return getYearAndMonthAndDay(timestamp).replaceAll('-', '/')
}

/**
 * Converts an AI insight plan to the format of the plan cards. `id` is empty, as the plan's screen is opened by
 * `orderId` instead.
 */
export const normalizeAiInsightStrategy = ({strategyInfo: plan}: AiInsight): StrategyInfo => ({
  ...plan,
  id: '',
  grade: AI_INSIGHT_GRADE,
  level: plan.level || 'aiInsight',
  startTime: formatDay(plan.startTime),
  endTime: formatDay(plan.endTime),
})

export const emptyPlan: StrategyInfo = parsePlan({})

/** Determines which plans the card shows, and with which status. */
export function buildPlanCardLayout({
  strategyStatus,
  strategyList,
  aiInsightInfo: aiInsight,
}: DeviceStrategyStatus): PlanCardLayout {
  const cloudPlan = strategyList[0] ?? emptyPlan
  const cloudPlanLayout: PlanCardLayout = {
    packageUsing: isCloudPlanActive(strategyStatus),
    displayStrategyStatus: strategyStatus,
    displayGradeSource: 'vip',
    currentStrategyForFooter: cloudPlan,
    cardPlans: [{plan: cloudPlan, status: strategyStatus}],
    chromePageGrade: cloudPlan.grade.toLowerCase(),
  }
  if (!aiInsight || !isAiInsightActive(aiInsight.strategyStatus)) return cloudPlanLayout

  const aiPlan = normalizeAiInsightStrategy(aiInsight)
  const aiStatus = isAiInsightEnding(aiInsight.strategyStatus) ? 'soonExpired' : aiInsight.strategyStatus
  if (!isCloudPlanActive(strategyStatus))
    return {
      packageUsing: true,
      displayStrategyStatus: aiStatus,
      displayGradeSource: 'aiInsight',
      currentStrategyForFooter: aiPlan,
      cardPlans: [{plan: aiPlan, status: aiStatus}],
      chromePageGrade: AI_INSIGHT_GRADE,
    }

  // Both services are active. A plan without a duration is an empty record, which isn't shown.
  if (!aiPlan.serviceTime) return cloudPlanLayout
  const chromePageGrade = cloudPlanLayout.chromePageGrade || AI_INSIGHT_GRADE
  // Only the AI plan is shown, but the header stays with the cloud service, which is active, too.
  if (!cloudPlan.serviceTime)
    return {
      ...cloudPlanLayout,
      currentStrategyForFooter: aiPlan,
      cardPlans: [{plan: aiPlan, status: strategyStatus}],
      chromePageGrade,
    }
  return {
    ...cloudPlanLayout,
    cardPlans: [
      {plan: cloudPlan, status: strategyStatus},
      {plan: aiPlan, status: aiStatus},
    ],
    chromePageGrade,
  }
}
