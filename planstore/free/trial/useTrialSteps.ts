import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {notePaymentError} from '../../common/pay/notePaymentError'
import {isStillSold, type OnSale, type Tapped} from '../../common/pay/order/isStillSold'
import {explainRefusal} from '../../common/pay/refusals/explainRefusal'
import {useTerms} from '../../common/pay/terms/useTerms'
import {useContainer} from '../../core/containers'
import {useLeaveStore} from '../../core/go'
import {PayType} from '../../core/goods/types'
import {protectModuleConfig} from '../../core/settings/config'
import {sendPopupShow} from '../../core/track/planTracking'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {Offer, Trial} from '../types'
import type {TrialParams} from './readTrialParams'
import {afterContinue, afterSkip, chosenOffer, dueNow, offerTag, type TrialPopup, tagOf} from './trialPage'
import {payOption} from './trialPayClick'
import {screen, type useTrialPage} from './useTrialPage'
import {useTrialPay} from './useTrialPay'

/** Handles the buttons of the free trial screen. They open one popup at a time, start a payment or leave the screen. */
export function useTrialSteps(params: TrialParams, trial: ReturnType<typeof useTrialPage>) {
  const {page, isBusy, choose, isShare} = trial
  const [popup, setPopup] = useState<TrialPopup>()
  const close = () => setPopup(undefined)
  const onSale: OnSale = {
    isBusy,
    tagOf: goods => tagOf(page, goods),
    renew() {
      close()
      trial.reload()
    },
  }
  // Close the popup after ordering, because the purchased offer disappears and would be reported as expired.
  const {pay, recordPress} = useTrialPay({params, page, isShare, onSale, onOrdered: close})
  const container = useContainer()
  const tracking = usePlanTracking()
  const leave = useLeaveStore()
  const navigation = useNavigation()
  // Close the payment popup when the user leaves the screen, so that they decide again when they return.
  useEffect(
    () => navigation.addListener('blur', () => setPopup(shown => (shown?.name === 'pay' ? undefined : shown))),
    [navigation],
  )

  const offered = popup && 'offer' in popup ? popup.offer : undefined
  const isGone = offered !== undefined && !isStillSold({goods: offered, tag: offerTag(offered)}, onSale, true)
  const giveUp = useEffectEvent(() => {
    close()
    void explainRefusal({failure: {code: 13405}}, container)
  })
  useEffect(() => {
    if (isGone) giveUp()
  }, [isGone])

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
  const terms = useTerms({
    onSale,
    termsCheckCallback() {
      noteShown('vAgreementPayPopup')
      notePaymentError(screen, 'payment_click', 'payment_click_protocol')
    },
    termsConfirmCallback: () => click('vAgreeAgreement'),
  })

  async function payInAppStore(offer: Offer) {
    const tapped: Tapped = {goods: offer, tag: offerTag(offer), shown: dueNow(offer)}
    click('vFreeTrialActivate_Activate', payOption(PayType.APPLE_PAY))
    recordPress(offer, PayType.APPLE_PAY)
    if (await terms.accepted(tapped)) await pay(tapped, PayType.APPLE_PAY)
  }

  function startPay(offer: Offer) {
    // The App Store shows its own payment sheet, so don't open the popup.
    if (protectModuleConfig.supportApplePromotion) {
      close()
      void payInAppStore(offer)
      return
    }
    noteShown('vDefaultPayPopup')
    click('vFreeTrialActivate_Activate')
    setPopup({name: 'pay', offer})
  }

  return {
    popup,
    /** The selected offer. */
    offer: chosenOffer(page),
    onSale,
    terms,
    pay,
    recordPress,
    startPay,
    close,
    leave() {
      close()
      leave()
    },
    skip() {
      click('vFreeTrialActivate_skip')
      const next = afterSkip(page)
      if (next?.name === 'plainFree') noteShown('vRetentionPopup')
      if (next) setPopup(next)
      else leave()
    },
    giveUp() {
      click('vFreeTrialActivate_Pop_Skip')
      close()
      leave()
    },
    goOn() {
      const next = afterContinue(page)
      if (next?.name === 'pay') startPay(next.offer)
      else setPopup(next)
    },
    startYear(yearly: Trial) {
      choose(yearly.goodsId)
      startPay(yearly)
    },
  }
}
