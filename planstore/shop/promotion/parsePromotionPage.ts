import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'

type Fields = Record<string, unknown>

/** Unparsed plans of a block. `discountType` and `chargeType` apply to those that don't set their own. */
export interface GoodsBlock {
  type: 'goods'
  records: Fields[]
  discountType: string
  chargeType: string
}
export interface ImageBlock {
  type: 'picture'
  url: string
  link: string
  /** "h5" for a web page, "rn" for a call to the host app. */
  linkType: string
}
export type PromotionBlock = ImageBlock | GoodsBlock | {type: 'text'; html: string}

export interface PromotionPage {
  title: string
  color?: string
  /** Blocks from top to bottom. */
  blocks: PromotionBlock[]
}

const findItem = ({items}: Fields, type: string) => parseRecords(items).find(({itemType}) => itemType === type)
const getItemText = (block: Fields, type: string) => parseString(findItem(block, type)?.itemValue)

const blockParsers: Record<string, (block: Fields) => PromotionBlock> = {
  modeMain: block => ({
    type: 'picture',
    url: getItemText(block, 'modeMainPic'),
    link: getItemText(block, 'modeMainUrl'),
    linkType: getItemText(block, 'modeMainUrlType'),
  }),
  modePic: block => ({
    type: 'picture',
    url: getItemText(block, 'modePicAddr'),
    link: getItemText(block, 'modePicUrl'),
    linkType: getItemText(block, 'modePicUrlType'),
  }),
  modeTxt: block => ({type: 'text', html: getItemText(block, 'modeTxtValue')}),
  modeGoods: block => ({
    type: 'goods',
    records: parseRecords(findItem(block, 'modeGoodsItemInfo')?.itemArray),
    discountType: getItemText(block, 'modeGoodsPromotionType'),
    chargeType: getItemText(block, 'modeGoodsGoodsType'),
  }),
}

const isSupportedBlock = ({modeType}: Fields) => Object.hasOwn(blockParsers, parseString(modeType))
const getWeight = ({weight}: Fields) => Number(weight) || 0

/** Parses a promotion, with the blocks sorted by descending weight. If there are no blocks, the promotion has ended. */
export function parsePromotionPage(activity: unknown): PromotionPage | 'ended' {
  const list = toRecord(activity)?.modeItemList
  if (!Array.isArray(list) || !list.length) return 'ended'
  const blocks = parseRecords(list)
  const attributes = blocks.find(({modeType}) => modeType === 'modeActivityAttributes') ?? {}
  const color = getItemText(attributes, 'activeThemeColor')
  return {
    title: getItemText(attributes, 'activeTitle'),
    ...(color && {color}),
    blocks: blocks
      .filter(isSupportedBlock)
      .sort((a, b) => getWeight(b) - getWeight(a))
      .flatMap(block => blockParsers[parseString(block.modeType)]?.(block) ?? []),
  }
}
