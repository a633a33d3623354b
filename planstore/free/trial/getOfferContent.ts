import {t} from '@app/runtime/i18n/t'
import {isDefined} from '@app/runtime/utils/valueChecks'
import type {Trial} from '../../core/goods/parseTrial'
import type {Goods} from '../../core/goods/types'
import type {OfferContent} from '../offers/FreeRenewStrategyList'
import {isTrial, type Offer} from '../types'
import type {RecommendedItem, TrialContent} from './parseTrialContent'

const MAX_BENEFITS = 4

/** Returns what to show above the offers while the given one is selected. */
export function getOfferContent(offer: Offer, content: TrialContent): OfferContent {
  const {images, title, benefits} = isTrial(offer) ? getTrialContent(offer, content) : getPromotionContent(offer)
  return {images, title, benefits: benefits.slice(0, MAX_BENEFITS)}
}

const getPromotionContent = ({rightsDescList = []}: Goods): OfferContent => ({
  images: [],
  title: t('service_follow_benefits_through_title'),
  benefits: rightsDescList.map(({descr, imgUrl}) => ({text: descr, icon: imgUrl})),
})

/** Selects the content that the server recommends for a trial's benefits, or else the trial's own title and benefits. */
function getTrialContent({rightInstIds, title, benefits}: Trial, content: TrialContent): OfferContent {
  const images = rightInstIds.flatMap(id => filterByBenefit(content.images, id))
  const uniqueImages = removeDuplicates(sortByScore(images))
  const [bestTitle] = sortByScore(getBestPerBenefit(content.titles, rightInstIds))
  const introductions = sortByScore(getBestPerBenefit(content.introductions, rightInstIds))
  return {
    images: uniqueImages.map(({icon}) => ({uri: icon})),
    title: bestTitle?.text || title,
    benefits: introductions.length ? introductions.map(({text, icon}) => ({text, icon})) : benefits,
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
