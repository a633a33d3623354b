import type {Trial} from '../../core/goods/parseTrial'
import type {Goods} from '../../core/goods/types'
import {protectModuleConfig} from '../../core/settings/config'
import type {ScreenFields} from '../../core/track/createPlanTracking'
import {getCameraFields} from '../../core/track/getCameraFields'
import type {DeviceRef} from '../../core/types'
import {isTrial, type Offer} from '../types'

/** Builds the analytics event for a tap on a payment method. */
export function buildTrialPayClickEvent(offer: Offer, payType: string, device: DeviceRef): ScreenFields {
  return {
    v_goods_num: 1,
    v_service_type: 'VIP',
    ...getCameraFields(device),
    deviceInfo: device,
    v_is_renew: offer.renewFlag === 'renew',
    v_package_name: offer.goodsId,
    v_pay_type: payType,
    v_service_level: offer.grade,
    v_package_level: offer.grade,
    v_currency: offer.curSymbol,
    v_package_channel: offer.allowDeviceNumber,
    v_package_duration: String(offer.serviceTime),
    ...(isTrial(offer) ? getTrialFields(offer, device) : getPromotionFields(offer, device)),
  }
}

const NO_DISCOUNT = 'None'
/** Analytics names of the App Store discounts. The shop's `markType` swaps the two, which is intended. */
const appStoreDiscountNames: Record<string, string> = {
  promotional: 'iOS Referral Promotion',
  referrals: 'iOS Normal Promotion',
}

const getAppStoreDiscount = ({iosDiscountType}: Goods): string | undefined =>
  appStoreDiscountNames[iosDiscountType ?? '']

// Analytics expects cameras as IDs for a trial, but as objects for a promotion.
const getTrialFields = (offer: Trial, {deviceId}: DeviceRef): ScreenFields => ({
  v_mark_type: getAppStoreDiscount(offer) ?? NO_DISCOUNT,
  v_device_model_list: [deviceId],
  v_pay_amount: 0,
})

function getPromotionFields(offer: Goods, {deviceId}: DeviceRef): ScreenFields {
  const discount = getAppStoreDiscount(offer) ?? 'Single write-down'
  return {
    v_mark_type: offer.promoteFlag === '1' ? discount : NO_DISCOUNT,
    v_device_model_list: [{deviceId}],
    v_pay_amount: Number(offer.price.displayPrice),
    v_portrait_list: offer.labelGroupId ? [String(offer.labelGroupId)] : [],
    v_loading_page_id: protectModuleConfig.v_loading_page_id,
  }
}
