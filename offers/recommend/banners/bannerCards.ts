import type {ServiceOffer} from '../../shared/readOffer'
import {labelColours, type OfferColours, offerPicture, titleColour} from '../common/offerLook'
import {picture} from '../core/offerPictures'

export interface BannerCardLook {
  offer: ServiceOffer
  isLarge: boolean
  picture: {uri: string}
  titleColour: string
  labelColours: readonly [string, string]
}

/** One card for each offer; a single one is large. */
export function bannerCards(offers: readonly ServiceOffer[], colours: OfferColours): BannerCardLook[] {
  const isLarge = offers.length === 1
  return offers.map(offer => ({
    offer,
    isLarge,
    // The server's picture of the insight is made for small cards.
    picture:
      isLarge && offer.kind === 'aiInsightStrategy' && offer.picture
        ? picture('aiInsightBg')
        : offerPicture(offer, isLarge),
    titleColour: titleColour(offer, colours),
    labelColours: labelColours(offer, colours),
  }))
}
