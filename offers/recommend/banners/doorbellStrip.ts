import type {Camera} from '../../shared/camera'
import type {ServiceOffer} from '../../shared/parseOffer'
import {getOfferImage} from '../common/offerStyles'
import type {Strip, Target} from './offerStrip'

/** Module key and page names of each service: one page for a camera, and one for the whole account. */
const pages = {
  vipStrategy: {mk: 'protect-rn', cameraPage: 'vipStrategyServiceDetail', accountPage: 'vipStrategyIndex'},
  zoravEzavStrategy: {
    mk: 'event-snap-oversea-rn',
    cameraPage: 'ZoravEzavDeviceIndex',
    accountPage: 'ZoravEzavAccountIndex',
  },
  aiInsightStrategy: {mk: 'ai-insight', cameraPage: 'AIInsightIndex', accountPage: 'AIInsightIndex'},
}
type KindWithPage = keyof typeof pages

const hasPage = (offer: ServiceOffer): offer is ServiceOffer & {kind: KindWithPage} => Object.hasOwn(pages, offer.kind)

function getPageTarget(kind: KindWithPage, camera: Camera): Target {
  const {mk, cameraPage, accountPage} = pages[kind]
  return camera.deviceId ? {mk, mn: cameraPage, camera} : {mk, mn: accountPage}
}

/**
 * Strip for doorbells. Its cards have no status label and open a page instead of a link. Offers without a page are
 * skipped, but a single remaining card stays small.
 */
export const doorbellStrip: Strip = {
  createBanners({offers, camera, colors}) {
    const isLarge = offers.length === 1
    return offers.filter(hasPage).map(offer => ({
      kind: offer.kind,
      isLarge,
      // Unlike in the default strip, the grade and the status don't change the image.
      image: getOfferImage({...offer, level: 'basic', status: 'notExist'}, isLarge),
      title: offer.name,
      titleColor: offer.kind === 'vipStrategy' ? colors.c213 : colors.c219,
      text: offer.text,
      textColor: offer.textColor,
      target: getPageTarget(offer.kind, camera),
    }))
  },
  getFallbackTarget: camera => getPageTarget('vipStrategy', camera),
}
