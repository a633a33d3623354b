import {getAnalyticsPayMethod} from '../../common/pay/methods/getAnalyticsPayMethod'
import type {CurrentOffers, TappedOffer} from '../../common/pay/order/isOfferStillValid'
import {usePurchase} from '../../common/pay/order/usePurchase'
import {readApp} from '../../core/appModel'
import {protectModuleConfig} from '../../core/settings/config'
import {sendAirecClick} from '../../core/track/createPlanTracking'
import {useClickTracking} from '../../core/track/useClickTracking'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import {isTrial, type Offer} from '../types'
import {buildOfferOrder} from './buildOfferOrder'
import {buildTrialPayClickEvent} from './buildTrialPayClickEvent'
import type {TrialParams} from './parseTrialParams'
import type {TrialPageState} from './trialPage'
import {screen} from './useTrialPage'

interface TrialPay {
  params: TrialParams
  page: TrialPageState
  /** Whether the camera is shared, even if the screen was opened without `params.isShare`. */
  isShare: boolean
  currentOffers: CurrentOffers
  /** Called when the order has been created. */
  onOrdered(): void
}

/** Handles the payment for a trial or a promotion. */
export function useTrialPay({params, page, isShare, currentOffers, onOrdered}: TrialPay) {
  const {device, enterFrom, pageType} = params
  const {newFreeConfigFlag, content, trials} = page
  const purchase = usePurchase(currentOffers)
  const tracking = usePlanTracking()
  const trackClick = useClickTracking({screen, camera: device})

  /** Whether analytics and the result screen count the camera as shared. For promotions, only the parameter matters. */
  const getShareFlag = (offer: Offer) => (isTrial(offer) ? isShare : params.isShare)

  const trackPayMethod = (offer: Offer, payAppId: string) =>
    tracking.sendPayClick({
      ...buildTrialPayClickEvent(offer, payAppId, device),
      v_screen_name: screen,
      v_is_shared_device: getShareFlag(offer),
    })

  const trackSubmit = (offer: Offer, payAppId: string) =>
    trackClick('vFreeTrialActivate_Submit', {
      v_is_shared_device: getShareFlag(offer),
      v_option_clicked: getAnalyticsPayMethod(payAppId),
    })

  function trackRecommendations(recommendedIds: unknown[]) {
    const ids = [...content.contentIds, ...recommendedIds].filter(Boolean)
    for (const id of ids) sendAirecClick({device_code: device.deviceId, pid: device.productId, v_strategy_uid: id})
  }

  /** Orders the tapped offer and starts its payment. `taxFields` are added to the order. */
  function pay(tapped: TappedOffer, payAppId: string, taxFields?: object): Promise<void> {
    const offer: Offer = tapped.goods
    const {supportApplePromotion} = protectModuleConfig
    const {isNewAppleId, showFreeStrategyPromotionIndexId: promotionId} = readApp()
    const appStore = {supportApplePromotion, isNewAppleId}
    const {extendProps, ...order} = buildOfferOrder(offer, {device, enterFrom, newFreeConfigFlag, appStore})
    const returnTo = {...device, isDeviceShare: String(getShareFlag(offer))}
    const payment = {tapped, payAppId, order: {...order, extendProps: {...extendProps, ...taxFields}}, screen}

    // Analytics expects a trial to be tracked when it's submitted, but a promotion only once its order exists, and only
    // for known payment methods.
    if (isTrial(offer)) {
      trackSubmit(offer, payAppId)
      return purchase({
        ...payment,
        from: 'trial',
        returnTo: {...returnTo, ...(pageType && {pageType})},
        onOrderCreated() {
          onOrdered()
          trackRecommendations(trials.map(({goodsIndexId}) => goodsIndexId))
        },
      })
    }
    return purchase({
      ...payment,
      from: 'trialPromotion',
      returnTo,
      onOrderCreated() {
        onOrdered()
        if (getAnalyticsPayMethod(payAppId)) trackSubmit(offer, payAppId)
        trackRecommendations([promotionId])
      },
    })
  }

  return {pay, trackPayMethod}
}
