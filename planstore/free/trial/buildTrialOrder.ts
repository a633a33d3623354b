import type {OrderOptions} from '../../common/pay/order/buildOrderBody'
import type {DeviceRef} from '../../core/types'
import {isTrial, type Offer} from '../types'
import {PROMOTE_SCENE} from './freePlanRequests'

interface TrialOrderFacts {
  device: DeviceRef
  enterFrom: string
  newFreeConfigFlag: boolean
  /** Whether the App Store offers promotional prices. `isNewAppleId` is true if the user has never subscribed there. */
  supportApplePromotion: boolean
  isNewAppleId: boolean | undefined
}

/** Builds the order fields for a trial or a promotion, apart from the offer itself. */
export function buildTrialOrder(
  offer: Offer,
  {device, enterFrom, newFreeConfigFlag, ...appStore}: TrialOrderFacts,
): OrderOptions {
  if (!isTrial(offer)) {
    const {promoteFlag, iosDiscountType, appleOfferCode} = offer
    const special = {
      promotional: {appleOfferCode, ...appStore},
      referrals: {...appStore, needIdentifier: false},
    }
    return {
      device: {...device},
      otherInfo: {
        promoteFlag: promoteFlag === '1',
        promoteScene: PROMOTE_SCENE,
        ...(iosDiscountType && {ApplePromotion: special[iosDiscountType]}),
      },
    }
  }
  const {grade: level, serviceTime, allowDeviceNumber: channelNum} = offer
  const describesPlan = appStore.supportApplePromotion && !newFreeConfigFlag
  return {
    device: {...device},
    otherInfo: {
      trialData: describesPlan ? {level, serviceTime, channelNum} : offer.trial,
      ...(offer.iosDiscountType === 'promotional' && {
        ApplePromotion: newFreeConfigFlag ? {ordersOrigin: 'free', ...appStore} : {},
      }),
    },
    extendProps: {recommendData: {enter_from: enterFrom}},
  }
}
