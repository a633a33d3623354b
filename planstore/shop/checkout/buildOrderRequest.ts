import {parseNumber} from '@app/runtime/parse/fields'
import type {AppStoreState} from '../../core/appStore/appStoreState'
import type {BuyInfo, Goods} from '../../core/goods/types'
import type {Device} from '../../core/types'

interface ShopOrder {
  buyInfo: BuyInfo & {goods: Goods}
  devices: readonly Device[]
  payAppId: string
  /** Identifies the promotion that led the user here. */
  promoteScene?: string | undefined
  /** Additional fields for the order, as returned by `getPaymentRules`. */
  rules?: {authorityList?: string[]; checkList?: string[]}
}

interface AppStoreFields extends AppStoreState {
  isSandBox: boolean
  appBundleId?: string | undefined
}

const toOrderDevice = ({deviceId, channelId, productId, isMultiCamera, devPaasFlag}: Device) => ({
  deviceId,
  channelId,
  productId,
  isMultiCamera,
  devPaasFlag,
})

/** Returns the App Store fields that an order needs for a discounted offer, or undefined for other offers. */
export function getAppStoreOfferFields(
  {iosDiscountType, appleOfferCode}: Pick<Goods, 'iosDiscountType' | 'appleOfferCode'>,
  {supportApplePromotion, isNewAppleId}: Pick<AppStoreState, 'supportApplePromotion' | 'isNewAppleId'>,
) {
  if (iosDiscountType === 'promotional') return {appleOfferCode, supportApplePromotion, isNewAppleId}
  if (iosDiscountType === 'referrals') return {supportApplePromotion, isNewAppleId, needIdentifier: false}
  return undefined
}

/** Whether the price is 0. A missing price doesn't count as free. */
const isFree = (price: unknown) => parseNumber(price) === 0

/** Builds the order request of the goods screen and the screen for changing a plan. Others use `buildOrderBody`. */
export function buildOrderRequest(
  {buyInfo, devices, payAppId, promoteScene, rules}: ShopOrder,
  appStore: AppStoreFields,
): object {
  const {goods, buyType, modifyGoodsInfo, priceInfo} = buyInfo
  const {goodsId, appleGoodsNo, promoteFlag, goodsType, serviceTime, allowDeviceNumber, grade} = goods
  const {appleFlag, isSandBox, appBundleId} = appStore
  const ApplePromotion = getAppStoreOfferFields(goods, appStore)
  const isTrial = buyType === 'buy' && isFree(priceInfo.finalPrice)
  const replaced = modifyGoodsInfo?.strategyId
  const [first] = devices
  return {
    chargeType: goodsType,
    payAppId,
    trial: isTrial ? 1 : buyType === 'upgrade' ? 0 : undefined,
    trialData: isTrial ? {serviceTime, channelNum: allowDeviceNumber, level: grade} : undefined,
    promoteFlag,
    promoteScene,
    goodsList: [{goodsId, num: 1, appleGoodsId: appleGoodsNo}],
    ...(devices.length > 1 && {orderType: 'batchDevChoose', deviceList: devices.map(toOrderDevice)}),
    appleFlag,
    ...(appleFlag === 1
      ? {bTestFlight: isSandBox, operateNo: modifyGoodsInfo?.orderNo}
      : {strategyId: replaced, deductStrategyId: replaced}),
    zeroOrderFlag: priceInfo.zeroOrderFlag ? '1' : undefined,
    ...(ApplePromotion && {
      needIdentifier: true,
      appBundleId: appleFlag === 1 ? appBundleId : undefined,
      ...ApplePromotion,
      ApplePromotion,
    }),
    ...(first && toOrderDevice(first)),
    ...rules,
    encodeType: 'encrypt',
  }
}
