import {priceOf} from '../../core/goods/priceOf'
import type {Goods} from '../../core/goods/types'

/** Strips an offer of its introductory prices, including those of the App Store: only first-time buyers get them. */
export function laterOffer(goods: Goods): Goods {
  const {preferentialPrice: _price, preferentialPeriod: _period, iosDiscountType: _type, ...regular} = goods
  const {salePrice, mktPrice} = regular
  return {...regular, price: priceOf({salePrice, mktPrice})}
}
