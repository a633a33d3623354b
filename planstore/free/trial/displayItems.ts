import {type DisplayThing, readThings} from '../../core/display'

/** Protocol names under which the server sends the content for this screen. */
const protocols = {
  skip: 'vas_strategy_button_content_vipStrategy',
  pictures: 'vas_strategy_display_picture_vipStrategy',
  titles: 'vas_strategy_goods_title_vipStrategy',
  introductions: 'vas_strategy_goods_spec_vipStrategy',
  layout: 'vas_year_strategy_display_style_vipStrategy',
  yearPopup: 'vas_year_strategy_switch_pop_style_vipStrategy',
  exitPopup: 'vas_free_strategy_retrieve_pop_vipStrategy',
} as const

export const displayProtocols: string[] = Object.values(protocols)

/** Content to show with offers that include one of the benefits in `rightInstIds`. */
export interface Recommended {
  thingId: string
  score: number
  rightInstIds: string[]
  text: string
  icon: string
}

export interface DisplayItems {
  skipText?: string | undefined
  pictures: Recommended[]
  titles: Recommended[]
  introductions: Recommended[]
  /** A/B test groups of the user, for the layout of the offers and the choice of popups. */
  layout?: string | undefined
  yearPopup?: string | undefined
  exitPopup?: string | undefined
  /** IDs of all the content above, sent to analytics when the user pays. */
  indexIds: unknown[]
}

const contentOf = ({items}: DisplayThing, wanted: string) => items.find(({type}) => type === wanted)?.content

const toRecommended = (thing: DisplayThing): Recommended => ({
  thingId: thing.thingId,
  score: thing.score,
  rightInstIds: (contentOf(thing, 'rightInst') ?? '')
    .split(',')
    .map(id => id.trim())
    .filter(Boolean),
  text: contentOf(thing, 'text') ?? '',
  icon: contentOf(thing, 'picture') ?? '',
})

/** Parses the content that the server wants to show with the offers. */
export function displayItems(answer: unknown): DisplayItems {
  const things = readThings(answer)
  const of = (name: keyof typeof protocols) => things.filter(({protocol}) => protocol === protocols[name])
  const skip = of('skip')
    .slice(0, 1)
    .filter(thing => contentOf(thing, 'text'))
  const pictures = of('pictures').filter(thing => contentOf(thing, 'picture'))
  const groups = {layout: of('layout'), yearPopup: of('yearPopup'), exitPopup: of('exitPopup')}
  const lastGroup = (things: DisplayThing[]) => things.map(thing => contentOf(thing, 'interaction')).at(-1)
  const used = [skip, pictures, of('titles'), of('introductions'), ...Object.values(groups)]
  return {
    skipText: skip[0] && contentOf(skip[0], 'text'),
    pictures: pictures.map(toRecommended),
    titles: of('titles').map(toRecommended),
    introductions: of('introductions').map(toRecommended),
    layout: lastGroup(groups.layout),
    yearPopup: lastGroup(groups.yearPopup),
    exitPopup: lastGroup(groups.exitPopup),
    indexIds: used.flatMap(things => things.map(({indexId}) => indexId)).filter(Boolean),
  }
}

export const noDisplayItems = displayItems(undefined)
