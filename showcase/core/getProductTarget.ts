import {hasVideo} from './hasVideo'
import type {ProductItem} from './types'

/**
 * Returns what a tap on a product opens. On the home screen, `detailSwitch` decides. A recommended product opens the
 * feed if it has a video.
 */
export function getProductTarget(product: ProductItem, from: 'home' | 'recommended'): 'page' | 'feed' {
  if (from === 'home') return product.detailSwitch === 1 ? 'page' : 'feed'
  return hasVideo(product) ? 'feed' : 'page'
}
