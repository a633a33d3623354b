import type {OrderOptions} from '../../common/pay/order/buildOrderBody'
import type {Trial} from '../../core/goods/parseTrial'
import type {Goods} from '../../core/goods/types'
import type {DeviceRef} from '../../core/types'
import {isTrial, type Offer} from '../types'
import {PROMOTE_SCENE} from './freePlanRequests'

interface OrderFacts {
  device: DeviceRef
  enterFrom: string
  /** Whether an App Store order describes the free period of a trial instead of the plan that follows it. */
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

function buildTrialOrder(offer: Trial, {device, enterFrom, newFreeConfigFlag, appStore}: OrderFacts): OrderOptions {
  const freePeriod = offer.trial
  const paidPeriod = {level: offer.grade, serviceTime: offer.serviceTime, channelNum: offer.allowDeviceNumber}
  const describesPaidPeriod = appStore.supportApplePromotion && !newFreeConfigFlag
  // Even an empty `ApplePromotion` makes the order request the App Store's discount.
  const applePromotion = newFreeConfigFlag ? {ordersOrigin: 'free', ...appStore} : {}
  return {
    device: {...device},
    otherInfo: {
      trialData: describesPaidPeriod ? paidPeriod : freePeriod,
      ...(offer.iosDiscountType === 'promotional' && {ApplePromotion: applePromotion}),
    },
    extendProps: {recommendData: {enter_from: enterFrom}},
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
