import type {ProductBanner} from '../core/types'

/**
 * Calculates the height of the banner carousel, which is half that of its tallest image, and whether it has room for
 * large text.
 */
export function getBannerLayout(banners: readonly ProductBanner[]): {height: number; isLarge: boolean} {
  const tallest = Math.max(0, ...banners.map(({height = 0}) => height))
  return {height: tallest / 2 || 450, isLarge: tallest / 2 > 200}
}
