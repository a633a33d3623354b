import type {ProductBanner} from '../core/types'

/** Returns the height of the banner carousel, usually half that of its tallest image, and whether large text fits. */
export function getBannerLayout(banners: readonly ProductBanner[]): {height: number; isLarge: boolean} {
  const tallest = Math.max(0, ...banners.map(({height = 0}) => height))
  return {height: tallest / 2 || 450, isLarge: tallest / 2 > 200}
}
