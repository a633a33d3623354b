import {session} from '@app/runtime/session'
import {appStoreState} from '../appStore/appStoreState'
import type {RouteName} from '../routes'
import type {ChargeType} from '../types'

/** Routes that aren't available in editions without sales. */
const pageForBuy: readonly RouteName[] = [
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
/** Routes that aren't available in editions without free plans. */
const pageForFree: readonly RouteName[] = ['vipStrategyNoUpgradeFreePackage', 'vipStrategyFreeStrategy']
const chargeType: ChargeType = 'vipStrategy'

let trackedPromotion: string | undefined

/**
 * Names and settings of the plan store, and what the host reports about the user and the phone. Getters return the
 * current value.
 */
export const protectModuleConfig = {
  chargeType,
  moduleKey: 'protect-rn',
  v_service_type: 'VIP',
  f_service_type: 'protect-rn',
  /** Translation key of each kind of detection. */
  AI_MAP: {pet: 'switch.pet', human: 'switch.human', vehicle: 'switch.vehicle', parcel: 'switch.parcel'},
  /** Asks the server to recommend benefits along with the offers. */
  recommendProtocol: 'vas_goods_list_recommend',
  /** Asks the server whether the user may pay outside the App Store. */
  supportAndroidPayProtocol: 'vas_interaction_thirdPartyPayment_vipStrategy',
  /** Scene of the offers that can be paid outside the App Store. */
  messageForAndroidPayPromoteScene: 'USERID_PROMOTE',
  /** Entry points that, on iOS, open the screen for paying outside the App Store instead of the plan hub. */
  supportAndroidPayScene: ['messagePushForAnroidPay'],
  /** Entry points that open the screen about descriptive alerts. */
  descriptiveAlertsIntroduceScene: ['AIInsight_AIScreening', 'AIInsight_AIScreening_professional'],
  /** Entry points that also offer the Pro plan for free there. */
  descriptiveAlertsIntroduceSceneForProFree: [
    'live_VasRecommend_FloatCard_AIInsightHumanMsg',
    'live_VasRecommend_FloatCard_AIInsightFilteMsg',
  ],
  pageForBuy,
  pageForFree,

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
  /** Two-letter language code for analytics. */
  get v_language() {
    return this.lang.slice(0, 2).toLowerCase()
  },
  /** 1 if plans can be bought in the phone's App Store. */
  get appleFlag() {
    return appStoreState.read().appleFlag
  },
  get supportApplePromotion() {
    return appStoreState.read().supportApplePromotion
  },
  get isNewAppleId() {
    return appStoreState.read().isNewAppleId
  },
  get purchaseInfos() {
    return appStoreState.read().purchaseInfos
  },
  get appStoreInfo() {
    return appStoreState.read().appStoreInfo
  },
  /** Code of the promotion whose landing page was opened last, for analytics. */
  get v_loading_page_id() {
    return trackedPromotion
  },
}

export function setTrackedPromotion(code: string | undefined): void {
  trackedPromotion = code
}
