import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {isForSale} from '../../core/goods/parseOffers'
import {toGoods} from '../../core/goods/toGoods'
import type {Goods, Price} from '../../core/goods/types'
import type {Amount} from '../../core/types'
import type {GoodsBlock} from './parsePromotionPage'

export interface PromotedGoods extends Goods {
  /** Whether the plan has a card on the screen. All others are sold only in the sheet. */
  isFeatured: boolean
}

const discountTypes: readonly string[] = ['discountEveryTime', 'discountFirstTime', 'discountCycle']

/** Parses the details of a plan, which may be a JSON string. Returns an empty object if they're invalid. */
function parseGoodsSpec(goodsSpec: unknown): object {
  try {
    return toRecord(typeof goodsSpec === 'string' ? JSON.parse(goodsSpec) : goodsSpec) ?? {}
  } catch {
    return {}
  }
}

/** Converts a plan of a promotion to an offer. Returns undefined if the plan can't be sold. */
export function promotionGoods(
  record: Record<string, unknown>,
  {discountType, chargeType}: Pick<GoodsBlock, 'discountType' | 'chargeType'>,
): PromotedGoods | undefined {
  const raw: Record<string, unknown> = {discountType, chargeType, ...record, ...parseGoodsSpec(record.goodsSpec)}
  const now = parseNumber(raw.discountPrice) === undefined ? raw.salePrice : raw.discountPrice
  const usual = parseNumber(raw.salePrice)
  const price: Price = {
    displayPrice: now as Amount,
    ...(usual && usual !== parseNumber(now) && {strikethroughPrice: raw.salePrice as Amount}),
    discountType: (discountTypes.includes(parseString(raw.discountType))
      ? raw.discountType
      : 'discountEveryTime') as Price['discountType'],
  }
  const goods = {
    ...toGoods({
      ...raw,
      goodsType: parseString(raw.chargeType),
      grade: parseString(raw.level),
      salePrice: raw.salePrice ?? now,
      appleGoodsNo: parseString(raw.appleGoodId),
    }),
    preferentialPeriod: parseNumber(toRecord(raw.discountRule)?.preferentialPeriod) ?? 0,
    price,
    isFeatured: Number(raw.remark) === 1,
  }
  return isForSale(goods) ? goods : undefined
}
