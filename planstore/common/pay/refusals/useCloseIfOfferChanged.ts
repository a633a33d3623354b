import {useEffect, useEffectEvent} from 'react'
import {useContainer} from '../../../core/containers'
import {type CurrentOffers, isOfferUnchanged, type TappedOffer} from '../order/isOfferStillValid'
import {showOfferExpired} from './showOfferExpired'

/**
 * Closes a popup as soon as the page no longer sells its offer at the displayed price, and tells the user. `offer` is
 * undefined while the popup is closed.
 */
export function useCloseIfOfferChanged(
  offer: TappedOffer | undefined,
  currentOffers: CurrentOffers | undefined,
  closePopup: () => void,
) {
  const container = useContainer()
  const hasOfferChanged = offer !== undefined && currentOffers !== undefined && !isOfferUnchanged(offer, currentOffers)
  const closeExpiredOffer = useEffectEvent(() => {
    closePopup()
    void showOfferExpired(container)
  })
  useEffect(() => {
    if (hasOfferChanged) closeExpiredOffer()
  }, [hasOfferChanged])
}
