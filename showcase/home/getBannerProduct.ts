import {getProductTarget} from '../core/getProductTarget'
import type {ProductBanner, ProductItem} from '../core/types'

/** Returns the product that a banner opens. The feed shows the product's own titles instead of the banner's. */
export function getBannerProduct(banner: ProductBanner): ProductItem {
  if (getProductTarget(banner, 'home') === 'page') return banner
  return {...banner, mainTitle: banner.productMainTitle, subTitle: banner.productSubTitle}
}
