import {number} from '@app/runtime/read/fields'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import {aiActive, aiEnding, vipActive} from '../../core/records/planActive'
import {readPlan} from '../../core/records/readPlan'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'

export interface PlanCardLayout {
  /** Whether a plan of any service is active. */
  packageUsing: boolean
  /** Status in the header and on a single card. What the user may buy depends on the status in the record itself. */
  displayStrategyStatus: string
  /** Service whose introduction and settings the header opens. */
  displayGradeSource: 'vip' | 'aiInsight'
  /** Plan on the single card. */
  firstStrategy: StrategyInfo
  /** Plan that determines the bottom bar and the offers. */
  currentStrategyForFooter: StrategyInfo
  /** Plans on two cards, one above the other, if both services have an active plan. */
  cards?: {vip: StrategyInfo; vipStatus: string; ai: StrategyInfo; aiStatus: string}
  /** Grade that determines the colors of the page, in lower case. */
  chromePageGrade: string
}

type AiInsight = NonNullable<DeviceStrategyStatus['aiInsightInfo']>

const dayOf = (time?: string | number) =>
  number(time) === undefined ? time : getYearAndMonthAndDay(number(time)).replaceAll('-', '/')

/** Converts an AI insight plan to the format of the plan cards. `id` is empty: its page is opened by `orderId`. */
export const normalizeAiInsightStrategy = ({strategyInfo: plan}: AiInsight): StrategyInfo => ({
  ...plan,
  id: '',
  grade: 'aiinsight',
  level: plan.level || 'aiInsight',
  startTime: dayOf(plan.startTime),
  endTime: dayOf(plan.endTime),
})

export const noPlan: StrategyInfo = readPlan({})
const gradeOf = ({grade}: StrategyInfo) => grade.toLowerCase()

/** Determines which plans the cards show, and with which status. */
export function planCardLayout({
  strategyStatus,
  strategyList,
  aiInsightInfo: ai,
}: DeviceStrategyStatus): PlanCardLayout {
  const vipPlan = strategyList[0] ?? noPlan
  const aiPlan = ai && aiActive(ai.strategyStatus) ? normalizeAiInsightStrategy(ai) : undefined
  const aiStatus = aiEnding(ai?.strategyStatus) ? 'soonExpired' : (ai?.strategyStatus ?? '')
  const one = (packageUsing: boolean, shown: StrategyInfo, chromePageGrade: string): PlanCardLayout => ({
    packageUsing,
    displayStrategyStatus: strategyStatus,
    displayGradeSource: 'vip',
    firstStrategy: shown,
    currentStrategyForFooter: shown,
    chromePageGrade,
  })

  if (vipActive(strategyStatus)) {
    if (vipPlan.serviceTime && aiPlan?.serviceTime) {
      const cards = {vip: vipPlan, vipStatus: strategyStatus, ai: aiPlan, aiStatus}
      return {...one(true, vipPlan, gradeOf(vipPlan) || 'aiinsight'), cards}
    }
    const shown = !vipPlan.serviceTime && aiPlan?.serviceTime ? aiPlan : vipPlan
    return one(true, shown, gradeOf(vipPlan) || gradeOf(shown))
  }
  if (!aiPlan) return one(false, vipPlan, gradeOf(vipPlan))
  return {...one(true, aiPlan, 'aiinsight'), displayStrategyStatus: aiStatus, displayGradeSource: 'aiInsight'}
}
