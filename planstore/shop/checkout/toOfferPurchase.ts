import {getAnalyticsPayMethod} from '../../common/pay/methods/getAnalyticsPayMethod'
import {getPaymentRules, type PaymentOrigin} from '../../common/pay/methods/getPaymentRules'
import type {OfferPurchase} from '../../common/pay/order/purchaseOffer'
import {fetchBundleId, fetchIsSandbox, getAppStoreState} from '../../core/appStore/appStore'
import type {AppStoreState} from '../../core/appStore/appStoreState'
import {type BuyInfo, type Goods, PayType} from '../../core/goods/types'
import {createOrder} from '../../core/services/orders'
import {goodsTracking} from '../../core/track/goodsTracking'
import type {Device, Environment} from '../../core/types'
import type {GoodsRoutes} from '../shared/useGoodsContext'
import {buildOrderRequest, getAppStoreOfferFields} from './buildOrderRequest'
import {buildResultParams, type OriginalPlan} from './buildResultParams'

export interface EntryInfo extends Omit<PaymentOrigin, 'iosGradeModifyType'> {
  screenName: string
  enter_from: string
  /** Promotion scenes. The order names the first one. */
  scene?: readonly string[] | undefined
  /** IDs of the server's recommendations on this screen. */
  strategyUids?: readonly unknown[]
  originalGoodsInfo?: OriginalPlan
  /** Whether the payment result opens in the AI insight plug-in. */
  isForceToAiPayCheckResult?: boolean
}

/** Purchase that the user has started in the shop, with everything that its order needs. */
export interface ShopPurchase {
  goods: Goods
  buyInfo: BuyInfo
  /** Returns the cameras, whose details may arrive only after the tap. */
  getDevices(): readonly Device[]
  payAppId: string
  entryInfo: EntryInfo
  environment: Environment
  resultPage: GoodsRoutes['PayCheckResult']
  /** Reports a tap to analytics. */
  trackClick(elementID: string, option: string): void
}

const insightResultPage = {
  moduleKey: 'ai-insight',
  moduleName: 'AIInsightIndex',
  props: {routeName: 'PayCheckResult'},
}

/** Whether an order needs the app's bundle ID, which is the case for discounts in the App Store. */
const needsBundleId = (goods: Goods, appStore: AppStoreState) =>
  appStore.appleFlag === 1 && getAppStoreOfferFields(goods, appStore) !== undefined

/** Reports to analytics that the user pays for an offer that the server recommended. */
function trackRecommendation({entryInfo, getDevices}: ShopPurchase) {
  const {strategyUids} = entryInfo
  if (!strategyUids?.length) return
  const camera = getDevices()[0]
  goodsTracking.sendAirecClick({
    v_strategy_uid: strategyUids,
    device_code: camera?.deviceId,
    pid: camera?.productId,
  })
}

/** Reports to analytics how the user pays. */
function trackPayOption({buyInfo, payAppId, trackClick}: ShopPurchase) {
  const option = getAnalyticsPayMethod(payAppId)
  if (!option) return
  trackClick(buyInfo.buyType === 'buy' ? 'vPackageGoods_Submit' : 'vUpgradePlanSelectPlan_pay', option)
}

/** Converts a purchase in the shop to the form that `purchaseOffer` takes. */
export function toOfferPurchase(
  purchase: ShopPurchase,
): Omit<OfferPurchase, 'tapped' | 'isStillOffered' | 'onRefused'> {
  const {goods, buyInfo, getDevices, payAppId, entryInfo} = purchase
  const {modifyGoodsInfo, iosGradeModifyType} = buyInfo
  const {payTypes, ...rules} = getPaymentRules({...entryInfo, iosGradeModifyType})
  const isWithoutAppStore = !payTypes.includes(PayType.APPLE_PAY)
  /** Returns the latest App Store state for this purchase. It may change while the order is being created. */
  const getLatestAppStore = () => getAppStoreState({isWithoutAppStore})

  return {
    payAppId,
    devices: getDevices(),
    plan: modifyGoodsInfo?.strategyId,

    async placeOrder() {
      const appBundleId = needsBundleId(goods, getLatestAppStore()) ? await fetchBundleId() : undefined
      trackRecommendation(purchase)

      const appStore = getLatestAppStore()
      const isSandBox = await fetchIsSandbox()
      const request = buildOrderRequest(
        {buyInfo: {...buyInfo, goods}, devices: getDevices(), payAppId, promoteScene: entryInfo.scene?.[0], rules},
        {...appStore, isSandBox, appBundleId},
      )
      const order = await createOrder(request, purchase.environment)
      if (!order?.orderNo) throw new Error('The server returned no order number')

      trackPayOption(purchase)
      return order
    },

    getPaymentDetails({orderNo}) {
      const isAppStorePlanChange = iosGradeModifyType !== undefined
      const operateNo = isAppStorePlanChange ? modifyGoodsInfo?.orderNo : undefined
      const resultPage = entryInfo.isForceToAiPayCheckResult ? insightResultPage : purchase.resultPage
      return {
        screen: entryInfo.screenName,
        resultPage,
        appleFlag: getLatestAppStore().appleFlag,
        createPaymentProps: {...rules, operateNo},
        returnTo: {
          ...resultPage?.props,
          ...buildResultParams(buyInfo, goods, entryInfo.originalGoodsInfo),
          payOrderNo: orderNo,
          payAppId,
          operateNo,
        },
      }
    },
  }
}
