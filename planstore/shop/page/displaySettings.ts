import {getPersonalizationProtocols} from '../../core/goods/personalizationProtocols'
import type {PersonalizedValues} from '../../core/personalization'
import type {GoodsEntry} from './goodsEntry'

export const shopDisplayProtocols = getPersonalizationProtocols('vipStrategy')

/**
 * Layout of the shop screen, named after what it adds to the banner, the grade tabs and the offers:
 * - `cameras`: the selected cameras at the top.
 * - `benefits`: a title and the plan's benefits at the top. The only layout with dark colors.
 * - `noPlanTab`: a title at the top, a "No Plan" tab, and the benefits below the tabs.
 */
export type ShopLayout = 'cameras' | 'benefits' | 'noPlanTab'

/** Display settings of the shop screen, most of which the server chooses for each user. */
export interface DisplaySettings {
  layout: ShopLayout
  /** The only grades and durations to offer, or all if empty. Durations are shown in this order. */
  grades: string[]
  durations: number[]
  title: string
  image: string
  /** Original settings by protocol, with the IDs that are reported to analytics. */
  display: PersonalizedValues
}

const NO_PLAN_GROUP = 'release_group'

/** Parses the server's display settings. Those that don't apply to the way in which the shop was opened are ignored. */
export function parseDisplaySettings(
  {isDirect, preset}: Pick<GoodsEntry, 'isDirect' | 'preset'>,
  display: PersonalizedValues,
): DisplaySettings {
  const getValues = (name: keyof typeof shopDisplayProtocols) =>
    (display[shopDisplayProtocols[name]] ?? []).map(({value}) => value)
  const getText = (name: keyof typeof shopDisplayProtocols) => String(getValues(name)[0] ?? '')
  const directLayout = getValues('goodsPageType').includes(NO_PLAN_GROUP) ? 'noPlanTab' : 'benefits'
  return {
    layout: isDirect ? directLayout : 'cameras',
    // All preset offers are shown.
    grades: preset ? [] : getValues('goodsGradeSort').map(String),
    durations: preset ? [] : [...new Set(getValues('goodsServiceTimeSort').map(Number))],
    title: getText('goodsRightsTitle'),
    image: getText('goodsRightsPic'),
    display,
  }
}

/** Display settings to use if the server's couldn't be fetched. */
export const defaultDisplaySettings = parseDisplaySettings({isDirect: true}, {})
