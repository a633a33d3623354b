import type {OfferBenefit} from '../../core/goods/parseTrial'
import type {RecommendedItem, TrialContent} from './parseTrialContent'

interface RecommendedContent {
  images: {uri: string}[]
  title?: string | undefined
  introductions: OfferBenefit[]
}

const MAX_INTRODUCTIONS = 4

/** Sorts by descending score and keeps the order of equal scores. */
const sortByScore = (shown: RecommendedItem[]) => [...shown].sort((one, other) => other.score - one.score)
const filterByBenefit = (shown: RecommendedItem[], id: string) =>
  shown.filter(({rightInstIds}) => rightInstIds.includes(id))
/** Returns the item with the highest score for each benefit, in the order of the benefits. */
const getBestPerBenefit = (shown: RecommendedItem[], ids: string[]) => [
  ...new Set(ids.flatMap(id => sortByScore(filterByBenefit(shown, id)).slice(0, 1))),
]

/** Selects the recommended content for the benefits of the selected offer. */
export function getRecommendedContent(
  ids: string[],
  {images, titles, introductions}: TrialContent,
): RecommendedContent {
  const ranked = sortByScore(ids.flatMap(id => filterByBenefit(images, id)))
  const isFirstOfThing = ({thingId}: RecommendedItem, place: number) =>
    ranked.findIndex(other => other.thingId === thingId) === place
  return {
    images: ranked.filter(isFirstOfThing).map(({icon}) => ({uri: icon})),
    title: sortByScore(getBestPerBenefit(titles, ids))[0]?.text,
    introductions: sortByScore(getBestPerBenefit(introductions, ids))
      .slice(0, MAX_INTRODUCTIONS)
      .map(({text, icon}) => ({text, icon})),
  }
}
