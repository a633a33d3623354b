import {findResource, getResourceColor, type Resources} from '../../shared/getResourceColor'
import type {ServiceOffer} from '../../shared/parseOffer'
import {hasOwnStyle, type Mode} from '../core/cardImages'

const kinds = {
  vipStrategy: {word: 'vipStrategy', title: '#37578D', badge: ['#4F78FF', '#A8BCFF']},
  zoravEzavStrategy: {word: 'zoravEzav', title: '#5E3E9A', badge: ['#C291FF', '#B4BCFF']},
  aiInsightStrategy: {word: 'aiInsight', title: '#37578D', badge: ['#83AAFF', '#4BE4FF']},
} as const
const plan = kinds.vipStrategy
const ALERT = '#FF4F4F'

const endingStatuses = ['expired', 'soonExpire']

/**
 * Returns "free" for a service with a free trial, unless it has expired or is about to. Otherwise, returns its status.
 */
export const cardStatus = ({status, freeLink}: ServiceOffer): string | undefined =>
  freeLink === undefined || endingStatuses.includes(status ?? '') ? status : 'free'

/**
 * Returns the colors and image of a card. Those from the server take precedence, but a card on its own ignores the
 * server's badge colors and image.
 */
export function getCardLook(offer: ServiceOffer, mode: Mode, resources: Resources, isOnlyCard: boolean) {
  const kind = hasOwnStyle(offer.kind) ? kinds[offer.kind] : undefined
  const keyOf = (part: string) => `vas_myRecommend_${kind?.word}_${part}`
  const titleOf = ({title}: {title: string}) => (mode === 'dark' ? '#fff' : title)
  const ownColor = titleOf(kind ?? plan)
  const start = getResourceColor(resources, keyOf('cornerBgA'), '')
  const end = getResourceColor(resources, keyOf('cornerBgB'), '')
  const picture = findResource(resources, keyOf('bgImgUrl'))
  return {
    title: getResourceColor(resources, keyOf('titleColor'), ownColor),
    text: getResourceColor(resources, keyOf('subTitleColor'), textColor(cardStatus(offer), ownColor, titleOf(plan))),
    badgeText: getResourceColor(resources, keyOf('cornerTextColor'), '#FFFFFF'),
    badge: !isOnlyCard && start && end ? [start, end] : [...(kind ?? plan).badge],
    picture: !isOnlyCard && typeof picture === 'string' && picture ? picture : undefined,
  }
}

function textColor(status: string | undefined, ownColor: string, planColor: string): string {
  if (status === 'expired') return ALERT
  return ['soonExpire', 'notExist', 'free'].includes(status ?? '') ? ownColor : planColor
}
