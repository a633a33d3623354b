import {useReturn} from '@app/runtime/screen/useReturn'
import {useIsScreenCovered} from '@app/ui/useIsScreenCovered'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {type CurrentOffers, isOfferStillValid, type TappedOffer} from '../order/isOfferStillValid'
import {showOfferExpired} from '../refusals/showOfferExpired'
import {openTerms} from './openTerms'

export interface TermsCallbacks {
  /** Called when the terms sheet opens, when the user agrees and when the user declines, respectively. */
  termsCheckCallback?: (() => void) | undefined
  termsConfirmCallback?: (() => void) | undefined
  termsCancelCallback?: (() => void) | undefined
}
interface TermsOptions extends TermsCallbacks {
  /** Offers that the page sells. The sheet closes if the tapped one is gone or its price has changed. */
  currentOffers?: CurrentOffers | undefined
}

export type Terms = ReturnType<typeof useTerms>

/** Tracks whether the user has accepted the terms on this page. Render it with `TermsAgreement` or `TermsSheet`. */
export function useTerms({currentOffers, ...callbacks}: TermsOptions = {}) {
  const {termsCheckCallback, termsConfirmCallback, termsCancelCallback} = callbacks
  const container = useContainer()
  const [isAgreed, setAgreed] = useState(false)
  const [tapped, setTapped] = useState<TappedOffer | 'anything'>()
  const answer = useRef<(isAccepted: boolean) => void>(undefined)
  const hasSold = useRef(false)

  function close(isAccepted: boolean) {
    setTapped(undefined)
    answer.current?.(isAccepted)
  }
  const isChanged =
    tapped !== undefined && tapped !== 'anything' && currentOffers && !isOfferStillValid(tapped, currentOffers, true)
  const giveUp = useEffectEvent(() => {
    close(false)
    void showOfferExpired(container)
  })
  useEffect(() => {
    if (isChanged) giveUp()
  }, [isChanged])
  // Close the sheet when another screen covers this one. That screen shows the result of an earlier payment, which has
  // succeeded in the meantime.
  const isBehind = useIsScreenCovered()
  const closeSheet = useEffectEvent(() => close(false))
  useEffect(() => {
    if (isBehind) closeSheet()
  }, [isBehind])
  useEffect(() => () => answer.current?.(false), [])
  // After a purchase the user has to agree again, so that a single tap can't buy the same thing twice. `useReturn` also
  // covers payments that end on a page outside this navigator.
  useReturn(() => {
    if (hasSold.current) setAgreed(false)
    hasSold.current = false
  })

  /**
   * Resolves to whether the user accepts the terms for the tapped offer. Opens the sheet if they haven't accepted yet.
   */
  async function accepted(offer?: TappedOffer): Promise<boolean> {
    hasSold.current =
      isAgreed ||
      (await new Promise<boolean>(done => {
        answer.current = done
        setTapped(offer ?? 'anything')
        termsCheckCallback?.()
      }))
    return hasSold.current
  }

  return {
    isAgreed,
    isSheetOpen: tapped !== undefined,
    toggle: () => setAgreed(!isAgreed),
    accepted,
    /** Runs the action once the user has agreed. */
    check: (action: () => void) => void accepted().then(isAccepted => isAccepted && action()),
    agree() {
      setAgreed(true)
      close(true)
      termsConfirmCallback?.()
    },
    decline() {
      close(false)
      termsCancelCallback?.()
    },
    open() {
      void openTerms()
    },
  }
}
