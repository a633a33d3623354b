import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {combineObjWithoutUndefined} from '@app/runtime/utils/combineObjWithoutUndefined'
import {isForSale} from '../../core/goods/parseOffers'
import {toGoods} from '../../core/goods/toGoods'
import type {Goods, Price} from '../../core/goods/types'
import type {Amount} from '../../core/types'

export interface PromotedGoods extends Goods {
  /** Whether the plan has a card on the screen. All others are sold only in the sheet. */
  isFeatured: boolean
}

/** Values for the plans of a block that don't set their own. */
interface BlockDefaults {
  discountType: string
  chargeType: string
}

/** Converts a plan of a promotion to an offer. Returns undefined if the plan can't be sold. */
export function toPromotedGoods(
  record: Record<string, unknown>,
  {discountType, chargeType}: BlockDefaults,
): PromotedGoods | undefined {
  const ownFields = combineObjWithoutUndefined(record, toRecord(record.goodsSpec) ?? {})
  const raw: Record<string, unknown> = combineObjWithoutUndefined({discountType, chargeType}, ownFields)
  const price = getPromotionPrice(raw)
  const goods = {
    ...toGoods({
      ...raw,
      goodsType: parseString(raw.chargeType),
      grade: parseString(raw.level),
      salePrice: raw.salePrice ?? price.displayPrice,
      appleGoodsNo: parseString(raw.appleGoodId),
    }),
    preferentialPeriod: parseNumber(toRecord(raw.discountRule)?.preferentialPeriod) ?? 0,
    price,
    isFeatured: Number(raw.remark) === 1,
  }
  return isForSale(goods) ? goods : undefined
}

const discountTypes = ['discountEveryTime', 'discountFirstTime', 'discountCycle'] as const

/** Returns the price of a promoted plan, whose discount is in other fields than those of the shop's offers. */
function getPromotionPrice({discountPrice, salePrice, discountType}: Record<string, unknown>): Price {
  const hasDiscount = parseNumber(discountPrice) !== undefined
  const displayPrice = (hasDiscount ? discountPrice : salePrice) as Amount
  const regularAmount = parseNumber(salePrice)
  const isReduced = Boolean(regularAmount) && regularAmount !== parseNumber(displayPrice)
  return {
    displayPrice,
    strikethroughPrice: isReduced ? (salePrice as Amount) : undefined,
    discountType: discountTypes.find(type => type === discountType) ?? 'discountEveryTime',
  }
}
