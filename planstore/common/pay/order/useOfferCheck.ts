import {useLatest} from '@app/ui/useLatest'
import {useEffect, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {showOfferExpired} from '../refusals/showOfferExpired'
import {type CurrentOffers, isOfferStillValid, type TappedOffer} from './isOfferStillValid'

/** Callbacks of taps that wait for the offers to load. They are called with false if the page has been unmounted. */
type PendingTaps = Set<(isHere: boolean) => void>

function resumeTaps(waiting: PendingTaps, isMounted: boolean) {
  for (const goOn of waiting) goOn(isMounted)
  waiting.clear()
}

/**
 * Returns a function that waits for the page's offers to load and checks whether the tapped one is still sold on terms
 * that are no worse. If not, it tells the user and returns false. Without `currentOffers`, it always returns true.
 */
export function useOfferCheck(currentOffers?: CurrentOffers): (tapped: TappedOffer) => Promise<boolean> {
  const container = useContainer()
  const latest = useLatest(currentOffers)
  const [waiting] = useState<PendingTaps>(() => new Set())
  const isBusy = currentOffers?.isBusy ?? false
  useEffect(() => {
    if (!isBusy) resumeTaps(waiting, true)
  }, [isBusy, waiting])
  useEffect(() => () => resumeTaps(waiting, false), [waiting])

  return async tapped => {
    if (latest.current?.isBusy && !(await new Promise<boolean>(goOn => waiting.add(goOn)))) return false
    if (!latest.current || isOfferStillValid(tapped, latest.current)) return true
    void showOfferExpired(container)
    return false
  }
}
