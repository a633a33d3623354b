import {getPersonalizationProtocols} from '../../core/goods/personalizationProtocols'
import type {PersonalizedValues} from '../../core/personalization'
import type {GoodsEntry} from './goodsEntry'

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

/**
 * Parses the display settings and drops those that don't apply: the filters if the offers are preset, and the "No Plan"
 * tab if `isDirect` is false.
 */
export function parseEntryDisplaySettings(
  {isDirect, preset}: GoodsEntry,
  display: PersonalizedValues,
): DisplaySettings {
  const settings = parseDisplaySettings(display)
  return {
    ...settings,
    hasNoPlanTab: isDirect && settings.hasNoPlanTab,
    grades: preset ? [] : settings.grades,
    durations: preset ? [] : settings.durations,
  }
}

const NO_PLAN_GROUP = 'release_group'

export function parseDisplaySettings(display: PersonalizedValues): DisplaySettings {
  const getValues = (name: keyof typeof shopDisplayProtocols) =>
    (display[shopDisplayProtocols[name]] ?? []).map(({value}) => value)
  const getText = (name: keyof typeof shopDisplayProtocols) => String(getValues(name)[0] ?? '')
  return {
    hasNoPlanTab: getValues('goodsPageType').includes(NO_PLAN_GROUP),
    grades: getValues('goodsGradeSort').map(String),
    durations: [...new Set(getValues('goodsServiceTimeSort').map(Number))],
    title: getText('goodsRightsTitle'),
    image: getText('goodsRightsPic'),
    display,
  }
}
