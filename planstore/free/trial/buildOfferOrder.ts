import type {OrderOptions} from '../../common/pay/order/buildOrderBody'
import type {Trial} from '../../core/goods/parseTrial'
import type {Goods} from '../../core/goods/types'
import type {DeviceRef} from '../../core/types'
import {isTrial, type Offer} from '../types'
import {PROMOTE_SCENE} from './freePlanRequests'

interface OrderFacts {
  device: DeviceRef
  enterFrom: string
  /** Whether the server expects trial orders in their newer form, see `getTrialDetails`. */
  newFreeConfigFlag: boolean
  appStore: {
    /** Whether the App Store offers promotional prices. */
    supportApplePromotion: boolean
    /** Whether the user has never subscribed in the App Store. */
    isNewAppleId: boolean | undefined
  }
}

/** Builds the order fields for a trial or a promotion, apart from the offer itself. */
export const buildOfferOrder = (offer: Offer, facts: OrderFacts): OrderOptions =>
  isTrial(offer) ? buildTrialOrder(offer, facts) : buildPromotionOrder(offer, facts)

function buildTrialOrder(offer: Trial, facts: OrderFacts): OrderOptions {
  const {trialData, ApplePromotion} = getTrialDetails(offer, facts)
  return {
    device: {...facts.device},
    otherInfo: {trialData, ...(offer.iosDiscountType === 'promotional' && {ApplePromotion})},
    extendProps: {recommendData: {enter_from: facts.enterFrom}},
  }
}

/** Returns the period of the trial that its order describes, and the fields for a discount in the App Store. */
function getTrialDetails(offer: Trial, {newFreeConfigFlag, appStore}: OrderFacts) {
  const freePeriod = offer.trial
  if (newFreeConfigFlag) return {trialData: freePeriod, ApplePromotion: {ordersOrigin: 'free', ...appStore}}

  // Without the flag, the server wants App Store orders to describe the paid period instead of the free one.
  const paidPeriod = {level: offer.grade, serviceTime: offer.serviceTime, channelNum: offer.allowDeviceNumber}
  return {
    trialData: appStore.supportApplePromotion ? paidPeriod : freePeriod,
    // Even an empty `ApplePromotion` makes the order request the discount.
    ApplePromotion: {},
  }
}

function buildPromotionOrder(offer: Goods, {device, appStore}: OrderFacts): OrderOptions {
  const {promoteFlag, iosDiscountType, appleOfferCode} = offer
  /** Discount fields by the kind of App Store discount. */
  const applePromotions = {
    promotional: {appleOfferCode, ...appStore},
    referrals: {...appStore, needIdentifier: false},
  }
  return {
    device: {...device},
    otherInfo: {
      promoteFlag: promoteFlag === '1',
      promoteScene: PROMOTE_SCENE,
      ...(iosDiscountType && {ApplePromotion: applePromotions[iosDiscountType]}),
    },
  }
}
