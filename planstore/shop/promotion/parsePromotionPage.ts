import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {parseRecords} from '../../core/records/fields'
import {type PromotedGoods, toPromotedGoods} from './toPromotedGoods'

type Fields = Record<string, unknown>

export interface ImageBlock {
  type: 'image'
  url: string
  link: string
  /** "h5" for a web page, "rn" for a call to the host app. */
  linkType: string
}
export type PromotionBlock = ImageBlock | {type: 'goods'; goods: PromotedGoods[]} | {type: 'text'; html: string}

export interface PromotionPage {
  title: string
  /** Background color. */
  color?: string | undefined
  /** Blocks from top to bottom. */
  blocks: PromotionBlock[]
}

/** Parses a promotion, with the blocks sorted by descending weight. If there are no blocks, the promotion has ended. */
export function parsePromotionPage(activity: unknown): PromotionPage | 'ended' {
  const list = toRecord(activity)?.modeItemList
  if (!Array.isArray(list) || !list.length) return 'ended'
  const records = parseRecords(list)
  const attributes = records.find(({modeType}) => modeType === 'modeActivityAttributes') ?? {}
  return {
    title: getItemText(attributes, 'activeTitle'),
    color: getItemText(attributes, 'activeThemeColor') || undefined,
    blocks: records
      .sort((a, b) => getWeight(b) - getWeight(a))
      .map(parseBlock)
      .filter(isDefined),
  }
}

const getWeight = ({weight}: Fields) => Number(weight) || 0

/** Parses a block. Returns undefined if its type is unknown. */
function parseBlock(block: Fields): PromotionBlock | undefined {
  switch (block.modeType) {
    case 'modeMain':
      return {
        type: 'image',
        url: getItemText(block, 'modeMainPic'),
        link: getItemText(block, 'modeMainUrl'),
        linkType: getItemText(block, 'modeMainUrlType'),
      }
    case 'modePic':
      return {
        type: 'image',
        url: getItemText(block, 'modePicAddr'),
        link: getItemText(block, 'modePicUrl'),
        linkType: getItemText(block, 'modePicUrlType'),
      }
    case 'modeTxt':
      return {type: 'text', html: getItemText(block, 'modeTxtValue')}
    case 'modeGoods': {
      const defaults = {
        discountType: getItemText(block, 'modeGoodsPromotionType'),
        chargeType: getItemText(block, 'modeGoodsGoodsType'),
      }
      const records = parseRecords(findItem(block, 'modeGoodsItemInfo')?.itemArray)
      return {type: 'goods', goods: records.map(record => toPromotedGoods(record, defaults)).filter(isDefined)}
    }
    default:
      return undefined
  }
}

const findItem = ({items}: Fields, type: string) => parseRecords(items).find(({itemType}) => itemType === type)
const getItemText = (block: Fields, type: string) => parseString(findItem(block, type)?.itemValue)
