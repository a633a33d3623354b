import {hasVideo} from './hasVideo'
import type {ProductItem} from './types'

/**
 * Returns what a tap on a product opens. On the home screen, `detailSwitch` decides. A recommended product opens the
 * feed if it has a video.
 */
export const getProductTarget = (product: ProductItem, from: 'home' | 'recommended'): 'page' | 'feed' =>
  (from === 'home' ? product.detailSwitch !== 1 : hasVideo(product)) ? 'feed' : 'page'
