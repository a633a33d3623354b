import type {CurrentOffers, TappedOffer} from '../../common/pay/order/isOfferStillValid'
import {usePurchase} from '../../common/pay/order/usePurchase'
import {readApp} from '../../core/appModel'
import {protectModuleConfig} from '../../core/settings/config'
import {sendAirecClick} from '../../core/track/createPlanTracking'
import {useClickTracking} from '../../core/track/useClickTracking'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import {isTrial, type Offer} from '../types'
import {buildTrialOrder} from './buildTrialOrder'
import {buildTrialPayClickEvent, getAnalyticsPayMethod} from './buildTrialPayClickEvent'
import type {TrialParams} from './parseTrialParams'
import type {TrialPageState} from './trialPage'
import {screen} from './useTrialPage'

interface TrialPay {
  params: TrialParams
  page: TrialPageState
  isShare: boolean
  currentOffers: CurrentOffers
  /** Called when the order has been created. */
  onOrdered(): void
}

/** Handles the payment for a trial or a promotion. */
export function useTrialPay({params, page, isShare, currentOffers, onOrdered}: TrialPay) {
  const {device, enterFrom, pageType} = params
  const purchase = usePurchase(currentOffers)
  const tracking = usePlanTracking()
  const trackClick = useClickTracking({screen, camera: device})

  const recordPress = (offer: Offer, payAppId: string) =>
    tracking.sendPayClick({
      ...buildTrialPayClickEvent(offer, payAppId, device),
      v_screen_name: screen,
      v_is_shared_device: isTrial(offer) ? isShare : params.isShare,
    })

  const recordSubmit = (payAppId: string, isDeviceShare: boolean | undefined) =>
    trackClick('vFreeTrialActivate_Submit', {
      v_is_shared_device: isDeviceShare,
      v_option_clicked: getAnalyticsPayMethod(payAppId),
    })

  function pay(tapped: TappedOffer, payAppId: string, extras?: object) {
    const offer: Offer = tapped.goods
    const {supportApplePromotion} = protectModuleConfig
    const {newFreeConfigFlag, items, trials} = page
    const appStore = {supportApplePromotion, isNewAppleId: readApp().isNewAppleId}
    const {extendProps, ...order} = buildTrialOrder(offer, {device, enterFrom, newFreeConfigFlag, ...appStore})
    const isPromotion = !isTrial(offer)
    const recommended = isPromotion
      ? [readApp().showFreeStrategyPromotionIndexId]
      : trials.map(({goodsIndexId}) => goodsIndexId)
    if (!isPromotion) recordSubmit(payAppId, isShare)
    return purchase({
      tapped,
      payAppId,
      order: {...order, extendProps: {...extendProps, ...extras}},
      from: isPromotion ? 'trialPromotion' : 'trial',
      returnTo: isPromotion
        ? {...device, isDeviceShare: String(params.isShare)}
        : {...device, isDeviceShare: String(isShare), ...(pageType && {pageType})},
      screen,
      onOrderCreated() {
        onOrdered()
        if (isPromotion && getAnalyticsPayMethod(payAppId)) recordSubmit(payAppId, params.isShare)
        for (const id of [...items.contentIds, ...recommended].filter(Boolean))
          sendAirecClick({device_code: device.deviceId, pid: device.productId, v_strategy_uid: id})
      },
    })
  }

  return {pay, recordPress}
}
