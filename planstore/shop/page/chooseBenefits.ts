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

/** Benefit with a text that the server has personalized for the user. */
export interface PersonalizedBenefit {
  rightsId: string
  text: string
  uid: unknown
}

const getItemContent = ({items}: Pick<PersonalizedContent, 'items'>, type: string) =>
  items.find(item => item.type === type)?.content

/** Parses the personalized benefits, keeping the first text for each. */
export function parsePersonalizedBenefits(answer: unknown): PersonalizedBenefit[] {
  const rights = new Map<string, PersonalizedBenefit>()
  for (const thing of parsePersonalizedContent(answer)) {
    const rightsId = getItemContent(thing, 'rightInst')
    const words = getItemContent(thing, 'text')
    if (rightsId && words && !rights.has(rightsId)) rights.set(rightsId, {rightsId, text: words, uid: thing.indexId})
  }
  return [...rights.values()]
}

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
export function chooseBenefits({goods, personal = [], recommendData, limit}: BenefitSources): {
  rights: ShownBenefit[]
  uids: unknown[]
} {
  const own = goods.rightsDescList ?? []
  const matching = personal.flatMap(({rightsId, text, uid}): ShownBenefit[] => {
    const right = own.find(({rightsInstId}) => rightsInstId === rightsId)
    return right ? [{text, icon: right.imgUrl, uid}] : []
  })
  if (matching.length) return withTrackingIds(matching.slice(0, limit), limit)
  const recommended = getRecommendedBenefits(goods, recommendData)
  if (recommended.length) return withTrackingIds(recommended, limit)
  return {
    rights: own.slice(0, limit).map(({descr, imgUrl}) => ({text: descr, icon: imgUrl})),
    uids: [],
  }
}

const withTrackingIds = (rights: ShownBenefit[], limit: number) => ({
  rights,
  uids: rights.slice(0, limit).map(({uid}) => uid),
})

function getRecommendedBenefits({goodsId}: Pick<Goods, 'goodsId'>, recommendData: unknown): ShownBenefit[] {
  return parseRecords(toRecord(recommendData)?.dataList).flatMap(({indexId, thingItems}) => {
    const items = parseRecords(thingItems).map(({thingType, content}) => ({
      type: parseString(thingType),
      content: parseString(content),
    }))
    const isFor = items.some(({type, content}) => /^goods(IOS)?$/.test(type) && Number(content) === Number(goodsId))
    if (!isFor) return []
    return {text: getItemContent({items}, 'text') ?? '', icon: getItemContent({items}, 'picture') ?? '', uid: indexId}
  })
}
