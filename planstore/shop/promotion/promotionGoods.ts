import {number, text} from '@app/runtime/parse/fields'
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
function parseDetails(goodsSpec: unknown): object {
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
  const raw: Record<string, unknown> = {discountType, chargeType, ...record, ...parseDetails(record.goodsSpec)}
  const now = number(raw.discountPrice) === undefined ? raw.salePrice : raw.discountPrice
  const usual = number(raw.salePrice)
  const price: Price = {
    kind: 'promotion',
    displayPrice: now as Amount,
    ...(usual && usual !== number(now) && {strikethroughPrice: raw.salePrice as Amount}),
    discountType: (discountTypes.includes(text(raw.discountType))
      ? raw.discountType
      : 'discountEveryTime') as Price['discountType'],
  }
  const goods = {
    ...toGoods({
      ...raw,
      goodsType: text(raw.chargeType),
      grade: text(raw.level),
      salePrice: raw.salePrice ?? now,
      appleGoodsNo: text(raw.appleGoodId),
    }),
    preferentialPeriod: number(toRecord(raw.discountRule)?.preferentialPeriod) ?? 0,
    price,
    isFeatured: Number(raw.remark) === 1,
  }
  return isForSale(goods) ? goods : undefined
}
