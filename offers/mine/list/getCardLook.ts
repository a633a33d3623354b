import {findResource, getResourceColor, type Resources} from '../../shared/getResourceColor'
import type {ServiceOffer} from '../../shared/parseOffer'
import {getRowImage, getWideImages, type Mode} from '../core/cardImages'
import {getServiceStyle, hasOwnStyle} from '../core/serviceStyles'

/** Colors and images of a card. */
export interface CardLook {
  title: string
  text: string
  badgeText: string
  /** Gradient behind the badge. */
  badge: readonly string[]
  background: {uri: string}
  /** Icon that extends beyond the top edge. Only a card on its own has one. */
  icon?: {uri: string}
}

interface CardLookOptions {
  service: ServiceOffer
  mode: Mode
  resources: Resources
  /** Whether the card is on its own. */
  isOnlyCard: boolean
}

const ALERT_COLOR = '#FF4F4F'

/** Returns the look of a card. Colors and images from the server take precedence. */
export function getCardLook({service, mode, resources, isOnlyCard}: CardLookOptions): CardLook {
  const {resourceName, badgeColors} = getServiceStyle(service.kind)
  // A service without a style of its own has the cloud plan's `resourceName`, but must not get the server's styling for
  // that plan.
  const ownResources = hasOwnStyle(service.kind) ? resources : {}
  const getKey = (part: string) => `vas_myRecommend_${resourceName}_${part}`
  const getColor = (part: string, fallback: string) => getResourceColor(ownResources, getKey(part), fallback)

  const textColors = {
    title: getColor('titleColor', getTitleColor(service.kind, mode)),
    text: getColor('subTitleColor', getTextColor(service, mode)),
    badgeText: getColor('cornerTextColor', '#FFFFFF'),
  }
  // A card on its own ignores the server's image and badge colors.
  if (isOnlyCard) return {...textColors, badge: badgeColors, ...getWideImages(service.kind, mode)}

  const badgeStart = getColor('cornerBgA', '')
  const badgeEnd = getColor('cornerBgB', '')
  const image = findResource(ownResources, getKey('bgImgUrl'))
  const hasServerImage = typeof image === 'string' && image !== ''
  return {
    ...textColors,
    badge: badgeStart && badgeEnd ? [badgeStart, badgeEnd] : badgeColors,
    background: hasServerImage ? {uri: image} : getRowImage(service.kind, mode),
  }
}

const getTitleColor = (kind: string, mode: Mode): string =>
  mode === 'dark' ? '#fff' : getServiceStyle(kind).titleColor

function getTextColor(service: ServiceOffer, mode: Mode): string {
  const status = cardStatus(service)
  if (status === 'expired') return ALERT_COLOR
  // Services that the user can get or renew have text in their own color. All others share that of the cloud plan.
  const hasOwnColor = status === 'soonExpire' || status === 'notExist' || status === 'free'
  return getTitleColor(hasOwnColor ? service.kind : 'vipStrategy', mode)
}

/**
 * Returns "free" for a service with a free trial, unless it has expired or is about to. Otherwise, returns its status.
 */
export function cardStatus({status, freeLink}: ServiceOffer): string | undefined {
  const isEnding = status === 'expired' || status === 'soonExpire'
  return freeLink !== undefined && !isEnding ? 'free' : status
}
