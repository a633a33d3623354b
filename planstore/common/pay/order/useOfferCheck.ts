import {useLatest} from '@app/ui/useLatest'
import {useEffect, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {showOfferExpired} from '../refusals/showOfferExpired'
import {type CurrentOffers, isOfferStillValid, type TappedOffer} from './isOfferStillValid'

/** Callbacks of taps that wait for the offers to load. They are called with false if the page has been unmounted. */
type PendingTaps = Set<(isMounted: boolean) => void>

function resumeTaps(pendingTaps: PendingTaps, isMounted: boolean) {
  for (const resume of pendingTaps) resume(isMounted)
  pendingTaps.clear()
}

/**
 * Returns a function that waits for the page's offers to load and checks whether the tapped one is still sold on terms
 * that are no worse. If not, it tells the user and returns false. Without `currentOffers`, it always returns true.
 */
export function useOfferCheck(currentOffers?: CurrentOffers): (tapped: TappedOffer) => Promise<boolean> {
  const container = useContainer()
  const latestOffers = useLatest(currentOffers)
  const [pendingTaps] = useState<PendingTaps>(() => new Set())
  const isBusy = currentOffers?.isBusy ?? false
  useEffect(() => {
    if (!isBusy) resumeTaps(pendingTaps, true)
  }, [isBusy, pendingTaps])
  useEffect(() => () => resumeTaps(pendingTaps, false), [pendingTaps])

  const waitForOffers = () => new Promise<boolean>(resume => pendingTaps.add(resume))

  return async tapped => {
    if (latestOffers.current?.isBusy) {
      const isMounted = await waitForOffers()
      if (!isMounted) return false
    }
    const loadedOffers = latestOffers.current
    if (!loadedOffers || isOfferStillValid(tapped, loadedOffers)) return true
    void showOfferExpired(container)
    return false
  }
}
