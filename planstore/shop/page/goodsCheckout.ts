import {isSameId} from '@app/runtime/parse/isSameId'
import {type PriceTag, toPriceTag} from '../../common/prices/toPriceTag'
import type {BuyInfo, Goods} from '../../core/goods/types'
import {type GoodsPageState, isAddOnTicked} from './goodsPageReducer'

/** Builds the checkout data for the payment bar: for the add-on if "No Plan" is selected, otherwise for the plan. */
export function getBuyInfo(page: GoodsPageState): BuyInfo {
  const goods = page.isNoPlan ? page.addOn.goods : page.plan.goods
  if (!goods) return {priceInfo: {finalPrice: 0, zeroOrderFlag: false}, buyType: 'buy', disabled: true}
  const isNothingSelected = page.isNoPlan && !isAddOnTicked(page)
  if (isNothingSelected) {
    const priceInfo = {finalPrice: 0, strikethroughPrice: goods.price.displayPrice, zeroOrderFlag: false}
    return {goods, priceInfo, buyType: 'buy', disabled: true}
  }
  return toBuyInfo(goods)
}

/** Builds the checkout data for buying an offer at its displayed price. */
export function toBuyInfo(goods: Goods): BuyInfo {
  const {displayPrice, strikethroughPrice, discountMoney} = goods.price
  const priceInfo: BuyInfo['priceInfo'] = {finalPrice: displayPrice, zeroOrderFlag: false}
  if (discountMoney && strikethroughPrice) priceInfo.strikethroughPrice = strikethroughPrice
  return {goods, buyType: 'buy', priceInfo}
}

/** Returns the current price terms of an offer, or undefined if the shop no longer offers it. */
export function getCurrentPriceTag({plan, addOn}: GoodsPageState, {goodsId}: Goods): PriceTag | undefined {
  const offers = [...plan.offers, ...addOn.offers]
  const currentOffer = offers.find(offer => isSameId(offer.goodsId, goodsId) && !offer.disabled)
  return currentOffer && toPriceTag(currentOffer)
}
