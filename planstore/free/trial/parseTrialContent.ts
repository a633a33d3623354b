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
  layoutGroup?: string | undefined
  yearPopupGroup?: string | undefined
  exitPopupGroup?: string | undefined
  /** IDs of all the content above, sent to analytics when the user places an order. */
  contentIds: unknown[]
}

/** Parses the server's content for the free trial screen. */
export function parseTrialContent(answer: unknown): TrialContent {
  const things = parsePersonalizedContent(answer)
  const getByProtocol = (name: keyof typeof protocolNames) =>
    things.filter(({protocol}) => protocol === protocolNames[name])

  const [skipButton] = getByProtocol('skip')
  const skipText = skipButton && getItemContent(skipButton, 'text')
  const images = getByProtocol('pictures').filter(thing => getItemContent(thing, 'picture'))
  const titles = getByProtocol('titles')
  const introductions = getByProtocol('introductions')
  const layoutGroups = getByProtocol('layout')
  const yearPopupGroups = getByProtocol('yearPopup')
  const exitPopupGroups = getByProtocol('exitPopup')

  const usedThings = [...images, ...titles, ...introductions, ...layoutGroups, ...yearPopupGroups, ...exitPopupGroups]
  if (skipButton && skipText) usedThings.unshift(skipButton)
  return {
    skipText,
    images: images.map(toRecommendedItem),
    titles: titles.map(toRecommendedItem),
    introductions: introductions.map(toRecommendedItem),
    layoutGroup: getLastTestGroup(layoutGroups),
    yearPopupGroup: getLastTestGroup(yearPopupGroups),
    exitPopupGroup: getLastTestGroup(exitPopupGroups),
    contentIds: usedThings.map(({indexId}) => indexId).filter(Boolean),
  }
}

function getItemContent({items}: PersonalizedContent, wantedType: string): string | undefined {
  const item = items.find(({type}) => type === wantedType)
  return item?.content
}

function toRecommendedItem(thing: PersonalizedContent): RecommendedItem {
  const benefitIds = getItemContent(thing, 'rightInst') ?? ''
  return {
    thingId: thing.thingId,
    score: thing.score,
    rightInstIds: benefitIds
      .split(',')
      .map(id => id.trim())
      .filter(Boolean),
    text: getItemContent(thing, 'text') ?? '',
    icon: getItemContent(thing, 'picture') ?? '',
  }
}

function getLastTestGroup(things: PersonalizedContent[]): string | undefined {
  const lastThing = things.at(-1)
  return lastThing && getItemContent(lastThing, 'interaction')
}

export const emptyTrialContent = parseTrialContent(undefined)
