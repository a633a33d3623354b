import {hasFilm} from './hasFilm'
import type {ProductItem} from './types'

/** Where a tap on a product leads: home goes by the product's switch, a recommendation by whether there is a film. */
export const whereTo = (product: ProductItem, from: 'home' | 'recommended'): 'page' | 'feed' =>
  (from === 'home' ? product.detailSwitch !== 1 : hasFilm(product)) ? 'feed' : 'page'
