import type {ProductBanner, ProductItem} from '../core/types'

/** The product that a slide opens. The feed shows the product's own titles, not the slide's. */
export const bannerProduct = (banner: ProductBanner): ProductItem =>
  banner.detailSwitch === 1 ? banner : {...banner, mainTitle: banner.productMainTitle, subTitle: banner.productSubTitle}
