import type {Display} from '../../core/display'
import {goodsProtocols} from '../../core/goods/displayProtocols'

export const protocols = goodsProtocols('vipStrategy')

/** How the server wants the goods page to look for a user. */
export interface DisplayWishes {
  /** The page begins with a tab for whoever wants no plan. */
  hasNoPlanTab: boolean
  /** The only grades and durations on offer; none: all. Durations also stand in this order. */
  grades: string[]
  durations: number[]
  title: string
  picture: string
  /** As answered: analytics names by it what led to an offer. */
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
