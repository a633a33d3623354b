import {MONTH, YEAR} from '../../core/goods/durations'
import type {Benefit} from '../../core/records/parseBenefits'
import {isSharedDevice, parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {hasNoPlan, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'
import type {AgentConfig} from '../../core/services/device'
import type {CheapestOffer} from '../../core/services/goods'
import type {AlertCounts} from './alertCounts'
import {buildPlanCardLayout, emptyPlan, type PlanCardLayout} from './buildPlanCardLayout'
import type {FreeOffers} from './freeOffers'
import {type BenefitFlags, getBenefitFlags} from './getBenefitFlags'
import {type BottomBarMode, canPurchase, getBottomBarMode, getFreeOfferFlags} from './getBottomBarMode'
import type {IspInfo} from './parseIspInfo'
import type {UpgradablePlan} from './parseUpgradablePlan'

/** Server data for a camera's service screen. Each request updates its own fields. */
export interface ServiceData {
  /** Undefined if it hasn't been loaded yet, or was dropped as outdated. */
  status?: DeviceStrategyStatus | undefined
  sdcardStatus?: unknown
  free?: FreeOffers
  /** Free plan that can be claimed, from the cache or from the server. */
  freeCard?: StrategyInfo | undefined
  /**
   * `cheapList`: cheapest offer for each grade, by daily price. `recommendedStrategyList`: cheapest offer for each plan
   * duration.
   */
  cheapList: CheapestOffer[]
  recommendedStrategyList: CheapestOffer[]
  inspectionData?: unknown
  staticData?: AlertCounts
  staticImg?: string | undefined
  agentDevices?: AgentConfig[]
  /** Whether body-shape detection is on. Undefined if the camera doesn't have that switch. */
  shapeDetectionOpen?: boolean | undefined
  /** `rightsList`: benefits that the plan includes. `deviceRightsList`: keys of those that the camera supports. */
  rightsList: Benefit[]
  deviceRightsList: string[]
  isp?: IspInfo
  upgrade?: UpgradablePlan
}

export interface ServicePageSettings {
  userId: string
  supportFree: boolean
  enabledSupportBuy: boolean
  /** Whether the host app can set up agents. */
  canSetUpAgents: boolean
}

export interface ServicePage extends PlanCardLayout {
  isKnown: boolean
  isShare: boolean
  mode: BottomBarMode
  /** Whether the user may buy a plan for this camera. */
  mayBuy: boolean
  showFreeStrategy: boolean
  showRecommendFree: boolean
  showRecommendGoods: boolean
  /** Whether the bottom bar offers a free plan or a free first period. */
  hasFreeEnter: boolean
  /** Whether a free plan or a free first period is available, even if no button offers it. */
  isFreeAvailable: boolean
  /**
   * Whether the camera has no active cloud plan. If AI insight isn't active either, the screen shows the introduction
   * instead of the benefits.
   */
  noActivePlan: boolean
  benefits: BenefitFlags
  messagePushFilter?: string | undefined
  showShapeDetection: boolean
  showAgentGuide: boolean
  /** Whether the image of the day opens the agent's report. */
  opensAgentReport: boolean
  showLessRights: boolean
  pageGrade: string
  rightsLevel: string
}

export const emptyServiceData: ServiceData = {
  cheapList: [],
  recommendedStrategyList: [],
  rightsList: [],
  deviceRightsList: [],
}

const emptyStatus = parseDeviceStatus({})

export const findExistingAgent = (devices: AgentConfig[]) => devices.find(({status}) => status === 'EXISTED')

/** Derives what a camera's service screen shows and allows for the current user. */
export function buildServicePage(answers: ServiceData, settings: ServicePageSettings): ServicePage {
  const {status = emptyStatus, freeCard, agentDevices} = answers
  const {userId, supportFree, enabledSupportBuy, canSetUpAgents} = settings
  const isKnown = Boolean(answers.status)
  const isShare = isSharedDevice(status.deviceInfo, userId)
  const layout = buildPlanCardLayout(status)
  const {showFreeStrategy, showFreeAgain} = getFreeOfferFlags(status, supportFree)
  const firstStrategy = showFreeStrategy ? (freeCard ?? emptyPlan) : layout.firstStrategy
  const mode = isKnown ? getBottomBarMode(status, layout, {isShare, supportFree}) : 'none'

  const mayBuy = isKnown && canPurchase(status, layout, isShare)

  const hasNoCurrentPlan = !layout.currentStrategyForFooter.serviceTime
  const showRecommendFree = mode === 'renewFree' && hasNoCurrentPlan && Boolean(answers.free?.renew)
  const showRecommendGoods =
    mayBuy &&
    hasNoCurrentPlan &&
    !showFreeStrategy &&
    !showRecommendFree &&
    enabledSupportBuy &&
    answers.recommendedStrategyList.length > 0

  const benefits = getBenefitFlags(status)
  const agent = findExistingAgent(agentDevices ?? [])
  const [vipPlan] = status.strategyList
  return {
    ...layout,
    firstStrategy,
    isKnown,
    isShare,
    mode,
    mayBuy,
    showFreeStrategy,
    showRecommendFree,
    showRecommendGoods,
    hasFreeEnter: mode === 'tryFree' || mode === 'renewFree',
    isFreeAvailable: showFreeStrategy || showFreeAgain,
    noActivePlan: hasNoPlan(status.strategyStatus),
    benefits,
    messagePushFilter: status.messagePushFilter,
    showShapeDetection:
      benefits.shapeDetection && canSetUpAgents && !isShare && answers.shapeDetectionOpen !== undefined,
    showAgentGuide: benefits.DescriptiveAlert && !isShare && Boolean(agentDevices) && !agent,
    opensAgentReport: Boolean(agent) && agent?.scene !== 'OTHER',
    showLessRights: answers.rightsList.length > answers.deviceRightsList.length,
    pageGrade: layout.chromePageGrade || firstStrategy.grade.toLowerCase(),
    rightsLevel: (isCloudPlanActive(status.strategyStatus) && vipPlan?.level) || firstStrategy.level,
  }
}

/** Returns the translation key for the button that offers a free first period. */
export const getFreePeriodLabelKey = (seconds?: number): string => {
  if (seconds === MONTH) return 'service_plan_card_first_month_free'
  return seconds === YEAR ? 'service_plan_card_first_year_free' : 'service_introduction_try_free_trial_button'
}
