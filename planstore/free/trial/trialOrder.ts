import type {OrderOptions} from '../../common/pay/order/orderBody'
import type {DeviceRef} from '../../core/types'
import {isTrial, type Offer} from '../types'
import {PROMOTE_SCENE} from './freeServices'

interface Facts {
  device: DeviceRef
  enterFrom: string
  newFreeConfigFlag: boolean
  /** The App Store sells at special prices, and knows whether this is the buyer's first subscription. */
  supportApplePromotion: boolean
  isNewAppleId: boolean | undefined
}

/** What the order of a trial or of a promotion says beside its offer. */
export function trialOrder(offer: Offer, {device, enterFrom, newFreeConfigFlag, ...appStore}: Facts): OrderOptions {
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
