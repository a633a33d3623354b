import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import type {Goods} from '../../core/goods/types'
import {type PersonalizedContent, parsePersonalizedContent} from '../../core/personalization'
import {parseRecords} from '../../core/records/fields'

/** Benefit of a plan, as shown in the list. */
export interface ShownBenefit {
  text: string
  icon?: string
  /** ID of the server's recommendation behind this benefit, for analytics. */
  uid?: unknown
}

export interface ChosenBenefits {
  rights: ShownBenefit[]
  /** IDs of the server's recommendations to report to analytics. */
  uids: unknown[]
}

/** Benefit with a text that the server has personalized for the user. */
export interface PersonalizedBenefit {
  rightsId: string
  text: string
  uid: unknown
}

/** Parses the personalized benefits, keeping the first text for each. */
export function parsePersonalizedBenefits(response: unknown): PersonalizedBenefit[] {
  const benefits = new Map<string, PersonalizedBenefit>()
  for (const {items, indexId} of parsePersonalizedContent(response)) {
    const rightsId = findContent(items, 'rightInst')
    const text = findContent(items, 'text')
    if (rightsId && text && !benefits.has(rightsId)) benefits.set(rightsId, {rightsId, text, uid: indexId})
  }
  return [...benefits.values()]
}

const findContent = (items: PersonalizedContent['items'], type: string): string | undefined =>
  items.find(item => item.type === type)?.content

interface BenefitSources {
  goods: Pick<Goods, 'goodsId' | 'rightsDescList'>
  personal?: PersonalizedBenefit[] | undefined
  /** Benefits that the server recommends for each offer, unparsed. */
  recommendData?: unknown
  limit: number
}

/**
 * Chooses the benefits to show for a plan: the personalized ones, otherwise those recommended for the offer, otherwise
 * the first ones listed in the offer.
 */
export function chooseBenefits({goods, personal = [], recommendData, limit}: BenefitSources): ChosenBenefits {
  const offerBenefits = goods.rightsDescList ?? []

  const personalized = personal
    .map(({rightsId, text, uid}) => {
      const offerBenefit = offerBenefits.find(({rightsInstId}) => rightsInstId === rightsId)
      return offerBenefit && {text, icon: offerBenefit.imgUrl, uid}
    })
    .filter(benefit => benefit !== undefined)
    .slice(0, limit)
  if (personalized.length) return {rights: personalized, uids: personalized.map(({uid}) => uid)}

  // The limit doesn't apply to the recommended benefits that are shown, only to those that are reported.
  const recommended = getRecommendedBenefits(goods, recommendData)
  if (recommended.length) return {rights: recommended, uids: recommended.slice(0, limit).map(({uid}) => uid)}

  const listed = offerBenefits.slice(0, limit)
  return {rights: listed.map(({descr, imgUrl}) => ({text: descr, icon: imgUrl})), uids: []}
}

function getRecommendedBenefits({goodsId}: Pick<Goods, 'goodsId'>, recommendData: unknown): ShownBenefit[] {
  const recommendations = parseRecords(toRecord(recommendData)?.dataList).map(({indexId, thingItems}) => ({
    uid: indexId,
    items: parseRecords(thingItems).map(({thingType, content}) => ({
      type: parseString(thingType),
      content: parseString(content),
    })),
  }))
  const isGoodsId = ({type, content}: PersonalizedContent['items'][number]) =>
    ['goods', 'goodsIOS'].includes(type) && Number(content) === Number(goodsId)
  return recommendations
    .filter(({items}) => items.some(isGoodsId))
    .map(({items, uid}) => ({
      text: findContent(items, 'text') ?? '',
      icon: findContent(items, 'picture') ?? '',
      uid,
    }))
}
