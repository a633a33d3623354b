import {number} from '@app/runtime/read/fields'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import {aiActive, aiEnding, vipActive} from '../../core/records/planActive'
import {readPlan} from '../../core/records/readPlan'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'

export interface PlanCardLayout {
  /** A plan is in use, of whichever service. */
  packageUsing: boolean
  /** What the header and a single card show. Who may buy follows the status of the record itself. */
  displayStrategyStatus: string
  /** Whose introduction and settings the header opens. */
  displayGradeSource: 'vip' | 'aiInsight'
  /** In the single card. */
  firstStrategy: StrategyInfo
  /** What the bar at the foot and the offers follow. */
  currentStrategyForFooter: StrategyInfo
  /** Two cards, one above the other. */
  cards?: {vip: StrategyInfo; vipStatus: string; ai: StrategyInfo; aiStatus: string}
  /** In lower case; colours the page. */
  chromePageGrade: string
}

type AiInsight = NonNullable<DeviceStrategyStatus['aiInsightInfo']>

const dayOf = (time?: string | number) =>
  number(time) === undefined ? time : getYearAndMonthAndDay(number(time)).replaceAll('-', '/')

/** An AI insight plan as the cards read plans. Its own page opens by `orderId`: `id` is empty. */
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

/** Which plans the cards show, and as what. */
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
