import {isDefined} from '@app/runtime/utils/valueChecks'
import type {RecommendedContent} from '../offers/FreeRenewStrategyList'
import type {RecommendedItem, TrialContent} from './parseTrialContent'

const MAX_INTRODUCTIONS = 4

/** Selects the recommended content for the benefits of the selected offer. */
export function getRecommendedContent(benefitIds: string[], content: TrialContent): RecommendedContent {
  const images = benefitIds.flatMap(id => filterByBenefit(content.images, id))
  const uniqueImages = removeDuplicates(sortByScore(images))
  const [bestTitle] = sortByScore(getBestPerBenefit(content.titles, benefitIds))
  const introductions = sortByScore(getBestPerBenefit(content.introductions, benefitIds))
  return {
    images: uniqueImages.map(({icon}) => ({uri: icon})),
    title: bestTitle?.text,
    introductions: introductions.slice(0, MAX_INTRODUCTIONS).map(({text, icon}) => ({text, icon})),
  }
}

const filterByBenefit = (items: RecommendedItem[], benefitId: string) =>
  items.filter(({rightInstIds}) => rightInstIds.includes(benefitId))

/** Sorts by descending score and keeps the order of equal scores. */
const sortByScore = (items: RecommendedItem[]) => [...items].sort((one, other) => other.score - one.score)

/** Keeps only the first item with each ID, as an item for several benefits is found once for each of them. */
const removeDuplicates = (items: RecommendedItem[]) =>
  items.filter((item, index) => items.findIndex(({thingId}) => thingId === item.thingId) === index)

/** Returns the item with the highest score for each benefit. One that is the best for several is returned once. */
function getBestPerBenefit(items: RecommendedItem[], benefitIds: string[]): RecommendedItem[] {
  const bestItems = benefitIds.map(id => sortByScore(filterByBenefit(items, id))[0])
  return [...new Set(bestItems.filter(isDefined))]
}
