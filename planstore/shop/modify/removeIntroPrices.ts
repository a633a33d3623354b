import {getPrice} from '../../core/goods/getPrice'
import type {Goods} from '../../core/goods/types'

/** Removes introductory prices, including those of the App Store, because only first-time buyers get them. */
export function removeIntroPrices(goods: Goods): Goods {
  const {preferentialPrice: _price, preferentialPeriod: _period, iosDiscountType: _type, ...regular} = goods
  const {salePrice, mktPrice} = regular
  return {...regular, price: getPrice({salePrice, mktPrice})}
}
