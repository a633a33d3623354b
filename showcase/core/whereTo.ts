import {hasFilm} from './hasFilm'
import type {ProductItem} from './types'

/**
 * Returns what a tap on a product opens. From the home screen it depends on `detailSwitch`, from a recommendation on
 * whether there is a video.
 */
export const whereTo = (product: ProductItem, from: 'home' | 'recommended'): 'page' | 'feed' =>
  (from === 'home' ? product.detailSwitch !== 1 : hasFilm(product)) ? 'feed' : 'page'
