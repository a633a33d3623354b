import {priceOf} from '../../core/goods/priceOf'
import type {Goods} from '../../core/goods/types'

/** An offer as it is sold to somebody who has a plan: special prices are for first buyers, those of the App Store, too. */
export function laterOffer(goods: Goods): Goods {
  const {preferentialPrice: _price, preferentialPeriod: _period, iosDiscountType: _type, ...regular} = goods
  const {salePrice, mktPrice} = regular
  return {...regular, price: priceOf({salePrice, mktPrice})}
}
