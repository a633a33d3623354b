import type {OnSale, Tapped} from '../../common/pay/order/isStillSold'
import {usePurchase} from '../../common/pay/order/usePurchase'
import {readApp} from '../../core/appModel'
import {protectModuleConfig} from '../../core/settings/config'
import {sendAirecClick} from '../../core/track/planTracking'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import {isTrial, type Offer} from '../types'
import type {TrialParams} from './readTrialParams'
import {trialOrder} from './trialOrder'
import type {TrialPage} from './trialPage'
import {payOption, trialPayClick} from './trialPayClick'
import {screen} from './useTrialPage'

interface TrialPay {
  params: TrialParams
  page: TrialPage
  isShare: boolean
  onSale: OnSale
  /** Called when the order has been created. */
  onOrdered(): void
}

/** Handles the payment for a trial, whose first period is free, or for a promotion. */
export function useTrialPay({params, page, isShare, onSale, onOrdered}: TrialPay) {
  const {device, enterFrom, pageType} = params
  const purchase = usePurchase(onSale)
  const tracking = usePlanTracking()

  const recordPress = (offer: Offer, payAppId: string) =>
    tracking.sendPayClick({
      ...trialPayClick(offer, payAppId, device),
      v_screen_name: screen,
      v_is_shared_device: isTrial(offer) ? isShare : params.isShare,
    })

  function recordSubmit(payAppId: string, isDeviceShare: boolean | undefined) {
    tracking.sendScreenClick({
      v_element_id: 'vFreeTrialActivate_Submit',
      v_screen_name: screen,
      v_is_shared_device: isDeviceShare,
      v_option_clicked: payOption(payAppId),
      device_code: device.deviceId,
      v_product_id: device.productId,
    })
  }

  function pay(tapped: Tapped, payAppId: string, extras?: object) {
    const offer: Offer = tapped.goods
    const {supportApplePromotion} = protectModuleConfig
    const {newFreeConfigFlag, items, trials} = page
    const appStore = {supportApplePromotion, isNewAppleId: readApp().isNewAppleId}
    const {extendProps, ...order} = trialOrder(offer, {device, enterFrom, newFreeConfigFlag, ...appStore})
    const isPromotion = !isTrial(offer)
    const recommended = isPromotion
      ? [readApp().showFreeStrategyPromotionIndexId]
      : trials.map(({goodsIndexId}) => goodsIndexId)
    if (!isPromotion) recordSubmit(payAppId, isShare)
    return purchase({
      ...tapped,
      payAppId,
      order: {...order, extendProps: {...extendProps, ...extras}},
      from: isPromotion ? 'trialPromotion' : 'trial',
      returnTo: isPromotion
        ? {...device, isDeviceShare: String(params.isShare)}
        : {...device, isDeviceShare: String(isShare), ...(pageType && {pageType})},
      screen,
      ordered() {
        onOrdered()
        if (isPromotion && payOption(payAppId)) recordSubmit(payAppId, params.isShare)
        for (const id of [...items.indexIds, ...recommended].filter(Boolean))
          sendAirecClick({device_code: device.deviceId, pid: device.productId, v_strategy_uid: id})
      },
    })
  }

  return {pay, recordPress}
}
