import {MONTH, YEAR} from '../../core/goods/durations'
import type {Benefit} from '../../core/records/parseBenefits'
import {isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'
import type {AgentConfig} from '../../core/services/device'
import type {CheapestOffer} from '../../core/services/goods'
import type {AlertCounts} from './alertCounts'
import {emptyPlan} from './buildPlanCardLayout'
import type {FreeOffers} from './freeOffers'
import {getPlanFacts, type PlanFacts, type PlanFactsSettings} from './getPlanFacts'
import type {IspInfo} from './parseIspInfo'
import type {UpgradablePlan} from './parseUpgradablePlan'

/** Server data for a camera's service screen. Each request updates its own fields. */
export interface ServiceData {
  /** Undefined if it hasn't been loaded yet, or was dropped as outdated. */
  status?: DeviceStrategyStatus | undefined
  sdcardStatus?: unknown
  free?: FreeOffers
  /** Cheapest offer for each grade, by daily price. */
  cheapList: CheapestOffer[]
  /** Cheapest offer for each plan duration. */
  recommendedStrategyList: CheapestOffer[]
  inspectionData?: unknown
  staticData?: AlertCounts
  /** Image of the day, taken from the newest short video. */
  staticImg?: string | undefined
  agentDevices?: AgentConfig[]
  /** Whether body-shape detection is on. Undefined if the camera doesn't have that switch. */
  shapeDetectionOpen?: boolean | undefined
  /** Benefits that the plan includes. */
  rightsList: Benefit[]
  /** Keys of the benefits that the camera supports. */
  deviceRightsList: string[]
  isp?: IspInfo
  upgradablePlan?: UpgradablePlan
}

export interface ServicePageSettings extends PlanFactsSettings {
  enabledSupportBuy: boolean
  /** Whether the host app can set up agents. */
  canSetUpAgents: boolean
}

/** What a camera's service screen shows and allows. */
export interface ServicePage extends PlanFacts {
  /** First or only plan on the card, or the free plan that the card offers instead. */
  firstStrategy: StrategyInfo
  /** Whether to recommend a plan with a free first period. */
  showRecommendFree: boolean
  /** Whether to recommend paid offers. */
  showRecommendGoods: boolean
  /** Whether the bottom bar offers a free plan or a free first period. */
  hasFreeEnter: boolean
  messagePushFilter?: string | undefined
  showShapeDetection: boolean
  showAgentGuide: boolean
  /** Whether the image of the day opens the agent's report. */
  opensAgentReport: boolean
  /** Whether to say that the camera doesn't support all benefits of its plan. */
  showLessRights: boolean
  /** Grade that determines the colors and images of the screen, in lower case. */
  pageGrade: string
  /** Grade whose benefits are listed when the user leaves without claiming a free plan. */
  rightsLevel: string
}

export const emptyServiceData: ServiceData = {
  cheapList: [],
  recommendedStrategyList: [],
  rightsList: [],
  deviceRightsList: [],
}

export const findExistingAgent = (devices: AgentConfig[]) => devices.find(({status}) => status === 'EXISTED')

/** Derives what a camera's service screen shows and allows for the current user. */
export function buildServicePage(serviceData: ServiceData, settings: ServicePageSettings): ServicePage {
  const {status, free, agentDevices, recommendedStrategyList, rightsList, deviceRightsList} = serviceData
  const {enabledSupportBuy, canSetUpAgents} = settings
  const facts = getPlanFacts(status, settings)
  const {mode, benefits, isShare} = facts
  const firstStrategy = facts.showFreeStrategy ? (free?.card ?? emptyPlan) : facts.currentStrategyForFooter
  const activeCloudPlan = isCloudPlanActive(status?.strategyStatus) ? status?.strategyList[0] : undefined

  const hasPlan = Boolean(facts.currentStrategyForFooter.serviceTime)
  const showRecommendFree = mode === 'renewFree' && !hasPlan && Boolean(free?.renew)
  const hasRecommendedGoods = facts.mayRecommendOffers && enabledSupportBuy && recommendedStrategyList.length > 0

  const hasShapeSwitch = serviceData.shapeDetectionOpen !== undefined
  const agent = findExistingAgent(agentDevices ?? [])
  const hasNoAgent = agentDevices !== undefined && agent === undefined
  return {
    ...facts,
    firstStrategy,
    showRecommendFree,
    showRecommendGoods: hasRecommendedGoods && !showRecommendFree,
    hasFreeEnter: mode === 'tryFree' || mode === 'renewFree',
    messagePushFilter: status?.messagePushFilter,
    showShapeDetection: benefits.shapeDetection && canSetUpAgents && !isShare && hasShapeSwitch,
    showAgentGuide: benefits.DescriptiveAlert && !isShare && hasNoAgent,
    opensAgentReport: agent !== undefined && agent.scene !== 'OTHER',
    showLessRights: rightsList.length > deviceRightsList.length,
    pageGrade: facts.chromePageGrade || firstStrategy.grade.toLowerCase(),
    rightsLevel: activeCloudPlan?.level || firstStrategy.level,
  }
}

/** Returns the translation key for the button that offers a free first period. */
export const getFreePeriodLabelKey = (seconds?: number): string => {
  if (seconds === MONTH) return 'service_plan_card_first_month_free'
  return seconds === YEAR ? 'service_plan_card_first_year_free' : 'service_introduction_try_free_trial_button'
}
