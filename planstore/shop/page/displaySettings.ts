import {getPersonalizationProtocols} from '../../core/goods/personalizationProtocols'
import type {PersonalizedValues} from '../../core/personalization'

export const shopDisplayProtocols = getPersonalizationProtocols('vipStrategy')

/** Display settings of the shop screen, which the server chooses for each user. */
export interface DisplaySettings {
  /** Whether the first tab is "No Plan". */
  hasNoPlanTab: boolean
  /** The only grades and durations to offer, or all if empty. Durations are shown in this order. */
  grades: string[]
  durations: number[]
  title: string
  image: string
  /** Original settings by protocol, with the IDs that are reported to analytics. */
  display: PersonalizedValues
}

const NO_PLAN_GROUP = 'release_group'

export function parseDisplaySettings(display: PersonalizedValues): DisplaySettings {
  const values = (name: keyof typeof shopDisplayProtocols) =>
    (display[shopDisplayProtocols[name]] ?? []).map(({value}) => value)
  const first = (name: keyof typeof shopDisplayProtocols) => String(values(name)[0] ?? '')
  return {
    hasNoPlanTab: values('goodsPageType').includes(NO_PLAN_GROUP),
    grades: values('goodsGradeSort').map(String),
    durations: [...new Set(values('goodsServiceTimeSort').map(Number))],
    title: first('goodsRightsTitle'),
    image: first('goodsRightsPic'),
    display,
  }
}
