import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {isForSale} from '../../core/goods/readOffers'
import {toGoods} from '../../core/goods/toGoods'
import type {Goods, Price} from '../../core/goods/types'
import type {Amount} from '../../core/types'
import type {GoodsBlock} from './promotionPage'

export interface PromotedGoods extends Goods {
  /** It has a card on the page; all others are sold in the sheet only. */
  isFeatured: boolean
}

const discountTypes: readonly string[] = ['discountEveryTime', 'discountFirstTime', 'discountCycle']

/** A plan's details come as a text. One that can't be read adds nothing. */
function detailsOf(goodsSpec: unknown): object {
  try {
    return recordOf(typeof goodsSpec === 'string' ? JSON.parse(goodsSpec) : goodsSpec) ?? {}
  } catch {
    return {}
  }
}

/** A plan of a promotion as the shop knows plans; nothing for one that can't be sold. */
export function promotionGoods(
  record: Record<string, unknown>,
  {discountType, chargeType}: Pick<GoodsBlock, 'discountType' | 'chargeType'>,
): PromotedGoods | undefined {
  const raw: Record<string, unknown> = {discountType, chargeType, ...record, ...detailsOf(record.goodsSpec)}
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
    preferentialPeriod: number(recordOf(raw.discountRule)?.preferentialPeriod) ?? 0,
    price,
    isFeatured: Number(raw.remark) === 1,
  }
  return isForSale(goods) ? goods : undefined
}
