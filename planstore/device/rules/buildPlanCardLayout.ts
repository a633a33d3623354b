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
  /** Status in the header and of a single plan. */
  displayStrategyStatus: string
  /** Service whose introduction and settings open from the header. */
  displayGradeSource: 'vip' | 'aiInsight'
  /** First or only plan on the card. `buildServicePage` replaces it while the card offers a free plan. */
  firstStrategy: StrategyInfo
  /** Plan that determines the bottom bar and the offers. The same as `firstStrategy`, but never replaced. */
  currentStrategyForFooter: StrategyInfo
  /** Plans on the card if both services have an active one. */
  bothPlans?: [cloudPlan: CameraPlan, aiPlan: CameraPlan]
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
    firstStrategy: cloudPlan,
    currentStrategyForFooter: cloudPlan,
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
      firstStrategy: aiPlan,
      currentStrategyForFooter: aiPlan,
      chromePageGrade: AI_INSIGHT_GRADE,
    }

  // Both services are active. A plan without a duration is an empty record, which isn't shown.
  if (!aiPlan.serviceTime) return cloudPlanLayout
  const chromePageGrade = cloudPlanLayout.chromePageGrade || AI_INSIGHT_GRADE
  // Only the AI plan is shown, but the header stays with the cloud service, which is active, too.
  if (!cloudPlan.serviceTime)
    return {...cloudPlanLayout, firstStrategy: aiPlan, currentStrategyForFooter: aiPlan, chromePageGrade}
  return {
    ...cloudPlanLayout,
    bothPlans: [
      {plan: cloudPlan, status: strategyStatus},
      {plan: aiPlan, status: aiStatus},
    ],
    chromePageGrade,
  }
}
