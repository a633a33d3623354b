import {useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {getAnalyticsPayMethod} from '../../common/pay/methods/getAnalyticsPayMethod'
import type {CurrentOffers, TappedOffer} from '../../common/pay/order/isOfferStillValid'
import {useCloseIfOfferChanged} from '../../common/pay/refusals/useCloseIfOfferChanged'
import {reportPaymentError} from '../../common/pay/reportPaymentError'
import {useTerms} from '../../common/pay/terms/useTerms'
import type {Trial} from '../../core/goods/parseTrial'
import {PayType} from '../../core/goods/types'
import {useGoBackOrExit} from '../../core/navigation'
import {protectModuleConfig} from '../../core/settings/config'
import {sendPopupShow} from '../../core/track/createPlanTracking'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {Offer} from '../types'
import type {TrialParams} from './parseTrialParams'
import {getPopupAfterContinue, getPopupAfterSkip, type TrialPopup} from './popupRules'
import {getAmountDue, getCurrentPriceTag, getOfferPriceTag} from './trialPage'
import {screen, type useTrialPage} from './useTrialPage'
import {useTrialPay} from './useTrialPay'

/** Handles the buttons and popups of the free trial screen. */
export function useTrialActions(params: TrialParams, trial: ReturnType<typeof useTrialPage>) {
  const {page, isBusy, choose, isShare} = trial
  const [popup, setPopup] = useState<TrialPopup>()
  const closePopup = () => setPopup(undefined)
  /** A tapped offer is compared with these before the payment, as its price may have changed since. */
  const currentOffers: CurrentOffers = {
    isBusy,
    getPriceTag: goods => getCurrentPriceTag(page, goods),
    refetch() {
      closePopup()
      trial.reload()
    },
  }
  // Close the popup after ordering, because the purchased offer disappears and would be reported as expired.
  const {pay, trackPayMethod} = useTrialPay({params, page, isShare, currentOffers, onOrdered: closePopup})
  const trackClick = useClickTracking({screen, camera: params.device, isShare})
  const goBackOrExit = useGoBackOrExit()
  const navigation = useNavigation()
  // Close the payment popup when the user leaves the screen, so that they decide again when they return.
  useEffect(
    () => navigation.addListener('blur', () => setPopup(shown => (shown?.name === 'pay' ? undefined : shown))),
    [navigation],
  )
  const popupOffer = popup && 'offer' in popup ? popup.offer : undefined
  const shownOffer = popupOffer && {goods: popupOffer, tag: getOfferPriceTag(popupOffer)}
  useCloseIfOfferChanged(shownOffer, currentOffers, closePopup)

  const trackPopupShown = (v_popup_name: string) =>
    sendPopupShow({v_screen_name: screen, v_popup_name, v_is_shared_device: isShare})
  const terms = useTerms({
    currentOffers,
    termsCheckCallback() {
      trackPopupShown('vAgreementPayPopup')
      reportPaymentError(screen, 'payment_click', 'payment_click_protocol')
    },
    termsConfirmCallback: () => trackClick('vAgreeAgreement'),
  })

  function openPayment(offer: Offer) {
    // The App Store shows its own payment sheet, so don't open the popup.
    if (protectModuleConfig.supportApplePromotion) {
      closePopup()
      void payInAppStore(offer)
      return
    }
    trackPopupShown('vDefaultPayPopup')
    trackClick('vFreeTrialActivate_Activate')
    setPopup({name: 'pay', offer})
  }

  async function payInAppStore(offer: Offer) {
    const tapped: TappedOffer = {goods: offer, tag: getOfferPriceTag(offer), shownTotal: getAmountDue(offer)}
    trackClick('vFreeTrialActivate_Activate', {v_option_clicked: getAnalyticsPayMethod(PayType.APPLE_PAY)})
    trackPayMethod(offer, PayType.APPLE_PAY)
    if (await terms.accepted(tapped)) await pay(tapped, PayType.APPLE_PAY)
  }

  function leave() {
    closePopup()
    goBackOrExit()
  }

  return {
    popup,
    terms,
    pay,
    trackPayMethod,
    openPayment,
    closePopup,
    leave,
    skip() {
      trackClick('vFreeTrialActivate_skip')
      const nextPopup = getPopupAfterSkip(page)
      if (!nextPopup) {
        goBackOrExit()
        return
      }
      if (nextPopup.name === 'plainFree') trackPopupShown('vRetentionPopup')
      setPopup(nextPopup)
    },
    declineFreePlan() {
      trackClick('vFreeTrialActivate_Pop_Skip')
      leave()
    },
    proceed() {
      const nextPopup = getPopupAfterContinue(page)
      if (nextPopup?.name === 'pay') openPayment(nextPopup.offer)
      else setPopup(nextPopup)
    },
    startYearlyTrial(yearlyTrial: Trial) {
      choose(yearlyTrial.goodsId)
      openPayment(yearlyTrial)
    },
  }
}
