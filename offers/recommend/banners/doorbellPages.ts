import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {Camera} from '../../shared/camera'
import type {ServiceOffer} from '../../shared/readOffer'
import {labelColours, type OfferColours, offerPicture} from '../common/offerLook'
import type {BannerCardLook} from './bannerCards'

/** Module and page of each service: for one camera, and for the account. */
const pages: Record<string, {mk: string; camera: string; account: string}> = {
  vipStrategy: {mk: 'protect-rn', camera: 'vipStrategyServiceDetail', account: 'vipStrategyIndex'},
  zoravEzavStrategy: {mk: 'event-snap-oversea-rn', camera: 'ZoravEzavDeviceIndex', account: 'ZoravEzavAccountIndex'},
  aiInsightStrategy: {mk: 'ai-insight', camera: 'AIInsightIndex', account: 'AIInsightIndex'},
}

/** The page behind a card of the doorbell's strip. */
export function doorbellPage(kind: string, camera: Camera, enter_from: string) {
  const page = pages[kind]
  if (!page) return undefined
  const {mk} = page
  return camera.deviceId
    ? {mk, mn: page.camera, ext: {...camera, enter_from}}
    : {mk, mn: page.account, ext: {enter_from}}
}

/** The doorbell's cards look simpler; offers without a page have none, but count for the size of the others. */
export function doorbellCards(
  offers: readonly ServiceOffer[],
  colours: OfferColours,
  colors: ColorTokens,
): BannerCardLook[] {
  const isLarge = offers.length === 1
  return offers
    .filter(({kind}) => Object.hasOwn(pages, kind))
    .map(offer => ({
      offer,
      isLarge,
      picture: offerPicture({...offer, level: 'basic', status: 'notExist'}, isLarge),
      titleColour: offer.kind === 'vipStrategy' ? colors.c213 : colors.c219,
      labelColours: labelColours(offer, colours),
    }))
}
