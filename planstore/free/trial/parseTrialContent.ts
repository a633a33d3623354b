import {type PersonalizedContent, parsePersonalizedContent} from '../../core/personalization'

/** Protocol names of the server's content for the free trial screen. */
const protocolNames = {
  skip: 'vas_strategy_button_content_vipStrategy',
  pictures: 'vas_strategy_display_picture_vipStrategy',
  titles: 'vas_strategy_goods_title_vipStrategy',
  introductions: 'vas_strategy_goods_spec_vipStrategy',
  layout: 'vas_year_strategy_display_style_vipStrategy',
  yearPopup: 'vas_year_strategy_switch_pop_style_vipStrategy',
  exitPopup: 'vas_free_strategy_retrieve_pop_vipStrategy',
} as const

export const trialDisplayProtocols: string[] = Object.values(protocolNames)

/** Content to show with offers that include one of the benefits in `rightInstIds`. */
export interface RecommendedItem {
  thingId: string
  score: number
  rightInstIds: string[]
  text: string
  icon: string
}

export interface TrialContent {
  skipText?: string | undefined
  images: RecommendedItem[]
  titles: RecommendedItem[]
  introductions: RecommendedItem[]
  /** A/B test groups of the user, for the layout of the offers and the choice of popups. */
  layout?: string | undefined
  yearPopup?: string | undefined
  exitPopup?: string | undefined
  /** IDs of all the content above, sent to analytics when the user places an order. */
  contentIds: unknown[]
}

const getItemContent = ({items}: PersonalizedContent, wanted: string) =>
  items.find(({type}) => type === wanted)?.content

const toRecommendedItem = (thing: PersonalizedContent): RecommendedItem => ({
  thingId: thing.thingId,
  score: thing.score,
  rightInstIds: (getItemContent(thing, 'rightInst') ?? '')
    .split(',')
    .map(id => id.trim())
    .filter(Boolean),
  text: getItemContent(thing, 'text') ?? '',
  icon: getItemContent(thing, 'picture') ?? '',
})

/** Parses the server's content for the free trial screen. */
export function parseTrialContent(answer: unknown): TrialContent {
  const things = parsePersonalizedContent(answer)
  const getByProtocol = (name: keyof typeof protocolNames) =>
    things.filter(({protocol}) => protocol === protocolNames[name])
  const skip = getByProtocol('skip')
    .slice(0, 1)
    .filter(thing => getItemContent(thing, 'text'))
  const images = getByProtocol('pictures').filter(thing => getItemContent(thing, 'picture'))
  const groups = {
    layout: getByProtocol('layout'),
    yearPopup: getByProtocol('yearPopup'),
    exitPopup: getByProtocol('exitPopup'),
  }
  const lastGroup = (things: PersonalizedContent[]) => things.map(thing => getItemContent(thing, 'interaction')).at(-1)
  const used = [skip, images, getByProtocol('titles'), getByProtocol('introductions'), ...Object.values(groups)]
  return {
    skipText: skip[0] && getItemContent(skip[0], 'text'),
    images: images.map(toRecommendedItem),
    titles: getByProtocol('titles').map(toRecommendedItem),
    introductions: getByProtocol('introductions').map(toRecommendedItem),
    layout: lastGroup(groups.layout),
    yearPopup: lastGroup(groups.yearPopup),
    exitPopup: lastGroup(groups.exitPopup),
    contentIds: used.flatMap(things => things.map(({indexId}) => indexId)).filter(Boolean),
  }
}

export const emptyTrialContent = parseTrialContent(undefined)
