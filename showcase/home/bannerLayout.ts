import type {ProductBanner} from '../core/types'

/**
 * Calculates the layout of the carousel, which is half as high as its tallest image. If that is low, the text is small
 * and at the side.
 */
export function bannerLayout(banners: readonly ProductBanner[]): {height: number; isLarge: boolean} {
  const tallest = Math.max(0, ...banners.map(({height = 0}) => height))
  return {height: tallest / 2 || 450, isLarge: tallest / 2 > 200}
}
