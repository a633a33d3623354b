import type {Display} from '../../core/display'
import {goodsProtocols} from '../../core/goods/displayProtocols'

export const protocols = goodsProtocols('vipStrategy')

/** Display settings of the shop screen, which the server chooses for each user. */
export interface DisplayWishes {
  /** Whether the first tab is "No Plan". */
  hasNoPlanTab: boolean
  /** The only grades and durations to offer, or all if empty. Durations are shown in this order. */
  grades: string[]
  durations: number[]
  title: string
  picture: string
  /** The settings as received, with the IDs that analytics reports for an offer. */
  display: Display
}

const NO_PLAN_GROUP = 'release_group'

export function readWishes(display: Display): DisplayWishes {
  const values = (name: keyof typeof protocols) => (display[protocols[name]] ?? []).map(({value}) => value)
  const first = (name: keyof typeof protocols) => String(values(name)[0] ?? '')
  return {
    hasNoPlanTab: values('goodsPageType').includes(NO_PLAN_GROUP),
    grades: values('goodsGradeSort').map(String),
    durations: [...new Set(values('goodsServiceTimeSort').map(Number))],
    title: first('goodsRightsTitle'),
    picture: first('goodsRightsPic'),
    display,
  }
}
