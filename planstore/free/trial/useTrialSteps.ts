import {useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {useTerms} from '../../common/pay/terms/useTerms'
import {protectModuleConfig} from '../../core/config'
import {useLeaveStore} from '../../core/go'
import {PayType} from '../../core/goods/types'
import {sendPopupShow} from '../../core/track/storeTracking'
import {useStoreTracking} from '../../core/track/useStoreTracking'
import type {Offer} from '../types'
import type {TrialParams} from './readTrialParams'
import {afterContinue, afterSkip, chosenOffer, type TrialPopup, yearlyTrial} from './trialPage'
import {payOption} from './trialPayClick'
import {screen, type useTrialPage} from './useTrialPage'
import {useTrialPay} from './useTrialPay'

/** What the page's buttons lead to: one popup at a time, a payment, or away from here. */
export function useTrialSteps(params: TrialParams, {page, choose, isShare}: ReturnType<typeof useTrialPage>) {
  const [popup, setPopup] = useState<TrialPopup>()
  const {pay, recordPress} = useTrialPay({params, page, isShare})
  const tracking = useStoreTracking()
  const leave = useLeaveStore()
  const navigation = useNavigation()
  // Whoever comes back decides anew.
  useEffect(
    () => navigation.addListener('blur', () => setPopup(shown => (shown === 'pay' ? undefined : shown))),
    [navigation],
  )

  const click = (v_element_id: string, v_option_clicked?: string) =>
    tracking.sendScreenClick({
      v_screen_name: screen,
      v_element_id,
      v_option_clicked,
      v_is_shared_device: isShare,
      device_code: params.device.deviceId,
      v_product_id: params.device.productId,
    })
  const noteShown = (v_popup_name: string) =>
    sendPopupShow({v_screen_name: screen, v_popup_name, v_is_shared_device: isShare})
  const termsCallbacks = {
    termsCheckCallback: () => noteShown('vAgreementPayPopup'),
    termsConfirmCallback: () => click('vAgreeAgreement'),
  }
  const terms = useTerms(termsCallbacks)

  function startPay(offer: Offer) {
    if (!protectModuleConfig.supportApplePromotion) {
      noteShown('vDefaultPayPopup')
      click('vFreeTrialActivate_Activate')
      setPopup('pay')
      return
    }
    // The App Store's own sheet says all that a pay popup would.
    setPopup(undefined)
    click('vFreeTrialActivate_Activate', payOption(PayType.APPLE_PAY))
    recordPress(offer, PayType.APPLE_PAY)
    terms.check(() => void pay(offer, PayType.APPLE_PAY))
  }

  const offer = chosenOffer(page)
  return {
    popup,
    offer,
    yearly: yearlyTrial(page),
    terms,
    termsCallbacks,
    pay,
    recordPress,
    close: () => setPopup(undefined),
    leave() {
      setPopup(undefined)
      leave()
    },
    skip() {
      click('vFreeTrialActivate_skip')
      const next = afterSkip(page)
      if (next === 'leave') {
        leave()
        return
      }
      if (next === 'plainFree') noteShown('vRetentionPopup')
      setPopup(next)
    },
    giveUp() {
      click('vFreeTrialActivate_Pop_Skip')
      setPopup(undefined)
      leave()
    },
    goOn() {
      if (afterContinue(page) === 'year') setPopup('year')
      else if (offer) startPay(offer)
    },
    /** The chosen offer, after all. */
    keepChoice() {
      if (offer) startPay(offer)
    },
    startYear() {
      const yearly = yearlyTrial(page)
      if (!yearly) return
      choose(yearly.goodsId)
      startPay(yearly)
    },
  }
}
