import {getPaymentRules, type PaymentOrigin} from '../../common/pay/methods/getPaymentRules'
import type {OfferPurchase} from '../../common/pay/order/purchaseOffer'
import {fetchBundleId, fetchIsSandbox, getAppStoreState} from '../../core/appStore/appStore'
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
  devices: readonly Device[]
  payAppId: string
  entryInfo: EntryInfo
  environment: Environment
  resultPage: GoodsRoutes['PayCheckResult']
  /** Reports a tap to analytics. */
  trackClick(elementID: string, option: string): void
}

const insightPage = {moduleKey: 'ai-insight', moduleName: 'AIInsightIndex'}
const payOptionNames: Record<string, string> = {
  [PayType.PAYPAL_PAY]: 'vPaypalSubscribe',
  [PayType.STRIPE_PAY]: 'vStripeSubscribe',
  [PayType.APPLE_PAY]: 'vApplepaySubscribe',
}

/** Converts a purchase in the shop to the form that `purchaseOffer` takes. */
export function toOfferPurchase(purchase: ShopPurchase): Omit<OfferPurchase, 'isStillOffered' | 'onRefused'> {
  const {goods, buyInfo, devices, payAppId, entryInfo, trackClick} = purchase
  const {buyType, priceInfo, modifyGoodsInfo, iosGradeModifyType} = buyInfo
  const {payTypes: _offered, ...rules} = getPaymentRules({...entryInfo, iosGradeModifyType})
  /** Returns the latest App Store state, as it applies to this purchase. */
  const readAppStore = () => getAppStoreState({isWithoutAppStore: Boolean(rules.authorityList)})
  return {
    goods,
    payAppId,
    shown: priceInfo.finalPrice,
    devices,
    plan: modifyGoodsInfo?.strategyId,

    async order() {
      const isSigned = readAppStore().appleFlag === 1 && getAppStoreOfferFields(goods, readAppStore())
      const appBundleId = isSigned ? await fetchBundleId() : undefined
      const {strategyUids, scene} = entryInfo
      if (strategyUids?.length) {
        const [{deviceId: device_code, productId: pid} = {} as Partial<Device>] = devices
        goodsTracking.sendAirecClick({v_strategy_uid: strategyUids, device_code, pid})
      }
      const order = await createOrder(
        buildOrderRequest(
          {buyInfo: {...buyInfo, goods}, devices, payAppId, promoteScene: scene?.[0], rules},
          {...readAppStore(), isSandBox: await fetchIsSandbox(), appBundleId},
        ),
        purchase.environment,
      )
      if (!order?.orderNo) throw new Error('The server returned no order number')
      const option = payOptionNames[payAppId]
      if (option) trackClick(buyType === 'buy' ? 'vPackageGoods_Submit' : 'vUpgradePlanSelectPlan_pay', option)
      return order
    },

    payment({orderNo}) {
      const operateNo = iosGradeModifyType && modifyGoodsInfo?.orderNo
      const [resultPage, props] = entryInfo.isForceToAiPayCheckResult
        ? [insightPage, {routeName: 'PayCheckResult'}]
        : [purchase.resultPage, purchase.resultPage?.props]
      return {
        screen: entryInfo.screenName,
        resultPage,
        appleFlag: readAppStore().appleFlag,
        createPaymentProps: {...rules, operateNo},
        returnTo: {
          ...props,
          ...buildResultParams(buyInfo, goods, entryInfo.originalGoodsInfo),
          payOrderNo: orderNo,
          payAppId,
          operateNo,
        },
      }
    },
  }
}
