import type {ProductBanner} from '../core/types'

const DEFAULT_HEIGHT = 450
const MAX_HEIGHT_FOR_SMALL_TEXT = 200

/** Returns the height of the banner carousel, usually half that of its tallest image, and whether large text fits. */
export function getBannerLayout(banners: readonly ProductBanner[]): {height: number; isLarge: boolean} {
  const tallest = Math.max(0, ...banners.map(({height = 0}) => height))
  if (tallest === 0) return {height: DEFAULT_HEIGHT, isLarge: false}
  const height = tallest / 2
  return {height, isLarge: height > MAX_HEIGHT_FOR_SMALL_TEXT}
}
