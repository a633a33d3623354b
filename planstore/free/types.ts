import type {Goods} from '../core/goods/types'

export interface Benefit {
  text: string
  /** Address of a picture. */
  icon?: string | undefined
}

/** A free first period, then a plan that renews. */
export type Trial = Goods & {
  /** The free period. */
  trial: {level: string; serviceTime: number; channelNum: number}
  title?: string
  goodsIndexId?: string
  rightInstIds: string[]
  benefits: Benefit[]
}

/** Without a free period: a promotion. */
export type Offer = Trial | Goods
export const isTrial = (offer: Offer): offer is Trial => 'trial' in offer
