import type {ProductBanner, ProductItem} from '../core/types'

/** Returns the product that a banner opens. The feed shows the product's own titles instead of the banner's. */
export const getBannerProduct = (banner: ProductBanner): ProductItem =>
  banner.detailSwitch === 1 ? banner : {...banner, mainTitle: banner.productMainTitle, subTitle: banner.productSubTitle}
