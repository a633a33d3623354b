import {session} from '@app/runtime/session'
import {appStoreAnswers} from '../appStore/appStoreAnswers'
import type {RouteName} from '../routes'
import type {ChargeType} from '../types'

const sellingPages: readonly RouteName[] = [
  'vipStrategyGoods',
  'vipStrategyUpgrade',
  'vipStrategyGoodsEquity',
  'vipStrategyBuySelectDevice',
  'vipStrategyUpgradeEnter',
  'Promotion',
  'vipStrategyUpgraderForChannel',
  'vipStrategyGoodsModify',
  'vipStrategyUpgradePackageByDeviceNum',
]
const freePages: readonly RouteName[] = ['vipStrategyNoUpgradeFreePackage', 'vipStrategyFreeStrategy']
const chargeType: ChargeType = 'vipStrategy'
let landingPage: string | undefined

/** The plan store's names and settings, with what the host says of the user and the phone, as it is when read. */
export const protectModuleConfig = {
  chargeType,
  moduleKey: 'protect-rn',
  v_service_type: 'VIP',
  f_service_type: 'protect-rn',
  /** The text key of each kind of detection. */
  AI_MAP: {pet: 'switch.pet', human: 'switch.human', vehicle: 'switch.vehicle', parcel: 'switch.parcel'},
  recommendProtocol: 'vas_goods_list_recommend',
  supportAndroidPayProtocol: 'vas_interaction_thirdPartyPayment_vipStrategy',
  messageForAndroidPayPromoteScene: 'USERID_PROMOTE',
  /** Entry points that open the plan hub as the page for paying by Android. */
  supportAndroidPayScene: ['messagePushForAnroidPay'],
  /** Entry points that lead to the descriptive alerts, and those that offer Pro for free. */
  descriptiveAlertsIntroduceScene: ['AIInsight_AIScreening', 'AIInsight_AIScreening_professional'],
  descriptiveAlertsIntroduceSceneForProFree: [
    'live_VasRecommend_FloatCard_AIInsightHumanMsg',
    'live_VasRecommend_FloatCard_AIInsightFilteMsg',
  ],
  /** Routes that an edition without sales, or without free plans, does not open. */
  pageForBuy: sellingPages,
  pageForFree: freePages,

  get userId() {
    return session.userId
  },
  get username() {
    return session.username
  },
  get userCountryCode() {
    return String(session.user.countryCode ?? '')
  },
  get clientVersion() {
    return session.clientVersion
  },
  get clientProtocolVersion() {
    return session.clientProtocolVersion
  },
  get isTest() {
    return session.isTestHost
  },
  get lang() {
    return session.lang || 'en'
  },
  /** Two letters, for analytics. */
  get v_language() {
    return this.lang.slice(0, 2).toLowerCase()
  },
  /** 1: plans can be bought in the phone's App Store. */
  get appleFlag() {
    return appStoreAnswers.read().appleFlag
  },
  get supportApplePromotion() {
    return appStoreAnswers.read().supportApplePromotion
  },
  get isNewAppleId() {
    return appStoreAnswers.read().isNewAppleId
  },
  get purchaseInfos() {
    return appStoreAnswers.read().purchaseInfos
  },
  get appStoreInfo() {
    return appStoreAnswers.read().appStoreInfo
  },
  /** The activity whose landing page was opened last, for analytics. */
  get v_loading_page_id() {
    return landingPage
  },
}

export function setLandingPage(code: string | undefined): void {
  landingPage = code
}
