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
 * server's image and badge background.
 */
export function getCardLook(offer: ServiceOffer, mode: Mode, resources: Resources, isOnlyCard: boolean) {
  const kind = hasOwnStyle(offer.kind) ? kinds[offer.kind] : undefined
  const getResourceKey = (part: string) => `vas_myRecommend_${kind?.word}_${part}`
  const getTitleColor = ({title}: {title: string}) => (mode === 'dark' ? '#fff' : title)
  const ownColor = getTitleColor(kind ?? plan)
  const start = getResourceColor(resources, getResourceKey('cornerBgA'), '')
  const end = getResourceColor(resources, getResourceKey('cornerBgB'), '')
  const image = findResource(resources, getResourceKey('bgImgUrl'))
  return {
    title: getResourceColor(resources, getResourceKey('titleColor'), ownColor),
    text: getResourceColor(
      resources,
      getResourceKey('subTitleColor'),
      textColor(cardStatus(offer), ownColor, getTitleColor(plan)),
    ),
    badgeText: getResourceColor(resources, getResourceKey('cornerTextColor'), '#FFFFFF'),
    badge: !isOnlyCard && start && end ? [start, end] : [...(kind ?? plan).badge],
    image: !isOnlyCard && typeof image === 'string' && image ? image : undefined,
  }
}

function textColor(status: string | undefined, ownColor: string, planColor: string): string {
  if (status === 'expired') return ALERT
  return ['soonExpire', 'notExist', 'free'].includes(status ?? '') ? ownColor : planColor
}
