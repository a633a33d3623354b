import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {type DisplayThing, readThings} from '../../core/display'
import type {Goods} from '../../core/goods/types'
import {records} from '../../core/records/fields'

/** Benefit of a plan, as shown in the list. */
export interface ShownRight {
  text: string
  icon?: string
  /** ID of the server's recommendation behind this benefit, for analytics. */
  uid?: unknown
}

/** Benefit with a text that the server has personalized for the user. */
export interface PersonalRight {
  rightsId: string
  text: string
  uid: unknown
}

const contentOf = ({items}: Pick<DisplayThing, 'items'>, type: string) =>
  items.find(item => item.type === type)?.content

/** Parses the personalized benefits, keeping the first text for each. */
export function readPersonalRights(answer: unknown): PersonalRight[] {
  const rights = new Map<string, PersonalRight>()
  for (const thing of readThings(answer)) {
    const rightsId = contentOf(thing, 'rightInst')
    const words = contentOf(thing, 'text')
    if (rightsId && words && !rights.has(rightsId)) rights.set(rightsId, {rightsId, text: words, uid: thing.indexId})
  }
  return [...rights.values()]
}

interface Sources {
  goods: Pick<Goods, 'goodsId' | 'rightsDescList'>
  personal?: PersonalRight[] | undefined
  /** Recommendations that came with the offers, as sent by the server. */
  recommendData?: unknown
  limit: number
}

/**
 * Chooses the benefits to show for a plan: the personalized ones, otherwise those recommended for the offer, otherwise
 * the first ones listed in the offer.
 */
export function chosenRights({goods, personal = [], recommendData, limit}: Sources): {
  rights: ShownRight[]
  uids: unknown[]
} {
  const own = records(goods.rightsDescList)
  const matching = personal.flatMap(({rightsId, text, uid}): ShownRight[] => {
    const right = own.find(({rightsInstId}) => String(rightsInstId) === rightsId)
    return right ? [{text, icon: String(right.imgUrl ?? ''), uid}] : []
  })
  if (matching.length) return reported(matching.slice(0, limit), limit)
  const recommended = recommendedFor(goods, recommendData)
  if (recommended.length) return reported(recommended, limit)
  return {rights: own.slice(0, limit).map(({descr, imgUrl}) => ({text: text(descr), icon: text(imgUrl)})), uids: []}
}

const reported = (rights: ShownRight[], limit: number) => ({rights, uids: rights.slice(0, limit).map(({uid}) => uid)})

function recommendedFor({goodsId}: Pick<Goods, 'goodsId'>, recommendData: unknown): ShownRight[] {
  return records(recordOf(recommendData)?.dataList).flatMap(({indexId, thingItems}) => {
    const items = records(thingItems).map(({thingType, content}) => ({type: text(thingType), content: text(content)}))
    const isFor = items.some(({type, content}) => /^goods(IOS)?$/.test(type) && Number(content) === Number(goodsId))
    if (!isFor) return []
    return {text: contentOf({items}, 'text') ?? '', icon: contentOf({items}, 'picture') ?? '', uid: indexId}
  })
}
