import type {ProductBanner} from '../core/types'

/** The carousel is half as high as its tallest picture; the texts of a low one are small and stand at the side. */
export function bannerLayout(banners: readonly ProductBanner[]): {height: number; isLarge: boolean} {
  const tallest = Math.max(0, ...banners.map(({height = 0}) => height))
  return {height: tallest / 2 || 450, isLarge: tallest / 2 > 200}
}
