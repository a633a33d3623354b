import type {Trial} from '../core/goods/parseTrial'
import type {Goods} from '../core/goods/types'

/** Offer for sale: a trial, or a promotion without a free period. */
export type Offer = Trial | Goods
export const isTrial = (offer: Offer): offer is Trial => 'trial' in offer
