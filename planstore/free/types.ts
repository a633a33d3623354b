import type {Goods} from '../core/goods/types'

export interface OfferBenefit {
  text: string
  /** Image URL. */
  icon?: string | undefined
}

/** Renewing plan with a free first period. */
export type Trial = Goods & {
  /** The free period. */
  trial: {level: string; serviceTime: number; channelNum: number}
  title?: string
  goodsIndexId?: string
  rightInstIds: string[]
  benefits: OfferBenefit[]
}

/** Offer for sale: a trial, or a promotion without a free period. */
export type Offer = Trial | Goods
export const isTrial = (offer: Offer): offer is Trial => 'trial' in offer
