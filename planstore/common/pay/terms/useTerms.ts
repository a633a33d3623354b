import {useReturn} from '@app/runtime/screen/useReturn'
import {useIsScreenCovered} from '@app/ui/useIsScreenCovered'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {type CurrentOffers, isOfferUnchanged, type TappedOffer} from '../order/isOfferStillValid'
import {showOfferExpired} from '../refusals/showOfferExpired'
import {openTerms} from './openTerms'

export interface TermsCallbacks {
  /** Called when the terms sheet opens. */
  termsCheckCallback?: (() => void) | undefined
  /** Called when the user agrees in the sheet. */
  termsConfirmCallback?: (() => void) | undefined
  /** Called when the user declines in the sheet. */
  termsCancelCallback?: (() => void) | undefined
}
interface TermsOptions extends TermsCallbacks {
  /** Offers that the page sells. The sheet closes if the tapped one is gone or its price has changed. */
  currentOffers?: CurrentOffers | undefined
}

export type Terms = ReturnType<typeof useTerms>

/** Tracks whether the user has accepted the terms on this page. Render it with `TermsAgreement` or `TermsSheet`. */
export function useTerms({
  currentOffers,
  termsCheckCallback,
  termsConfirmCallback,
  termsCancelCallback,
}: TermsOptions = {}) {
  const container = useContainer()
  const [isAgreed, setAgreed] = useState(false)
  const [isSheetOpen, setSheetOpen] = useState(false)
  /** Offer that the user is buying while the sheet is open. Undefined if the caller hasn't named any. */
  const [tapped, setTapped] = useState<TappedOffer>()
  const answerSheet = useRef<(isAccepted: boolean) => void>(undefined)
  /** Whether the user has accepted the terms for an offer, and may have bought it by the time they return here. */
  const mustAgreeAgain = useRef(false)

  function closeSheet(isAccepted: boolean) {
    setSheetOpen(false)
    setTapped(undefined)
    answerSheet.current?.(isAccepted)
  }

  const hasOfferChanged =
    tapped !== undefined && currentOffers !== undefined && !isOfferUnchanged(tapped, currentOffers)
  const giveUp = useEffectEvent(() => {
    closeSheet(false)
    void showOfferExpired(container)
  })
  useEffect(() => {
    if (hasOfferChanged) giveUp()
  }, [hasOfferChanged])

  // Close the sheet when another screen covers this one: the result of an earlier payment that the user didn't wait
  // for. The terms themselves open outside this navigator, so the sheet stays open below them.
  const isCovered = useIsScreenCovered()
  const closeCoveredSheet = useEffectEvent(() => closeSheet(false))
  useEffect(() => {
    if (isCovered) closeCoveredSheet()
  }, [isCovered])
  useEffect(() => () => answerSheet.current?.(false), [])

  // After a purchase the user has to agree again, so that a single tap can't buy the same thing twice. `useReturn` also
  // covers payments that end on a page outside this navigator.
  useReturn(() => {
    if (mustAgreeAgain.current) setAgreed(false)
    mustAgreeAgain.current = false
  })

  /**
   * Resolves to whether the user accepts the terms for the tapped offer. Opens the sheet if they haven't accepted yet.
   */
  async function accepted(offer?: TappedOffer): Promise<boolean> {
    const isAccepted = isAgreed || (await askInSheet(offer))
    mustAgreeAgain.current = isAccepted
    return isAccepted
  }

  function askInSheet(offer?: TappedOffer): Promise<boolean> {
    return new Promise(resolve => {
      answerSheet.current = resolve
      setTapped(offer)
      setSheetOpen(true)
      termsCheckCallback?.()
    })
  }

  return {
    isAgreed,
    isSheetOpen,
    toggle: () => setAgreed(!isAgreed),
    accepted,
    agree() {
      setAgreed(true)
      closeSheet(true)
      termsConfirmCallback?.()
    },
    decline() {
      closeSheet(false)
      termsCancelCallback?.()
    },
    /** Opens the page with the terms. */
    open() {
      void openTerms()
    },
  }
}
