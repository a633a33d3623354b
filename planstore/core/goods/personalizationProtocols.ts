import type {ChargeType} from '../types'
import type {Goods} from './types'

/**
 * Prefixes of the display protocols by which the server adapts the shop to a user. The charge type is appended to each.
 */
const prefixes = {
  goodsPageType: 'vas_goods_interaction_display_styleV2_',
  goodsGradeSort: 'vas_goods_grade_sort_',
  goodsServiceTimeSort: 'vas_goods_servicetime_sort_',
  goodsRightsTitle: 'vas_goods_title_',
  goodsRightsPic: 'vas_goods_picture_',
}
export type PersonalizationProtocols = Record<keyof typeof prefixes, string>

export const getPersonalizationProtocols = (chargeType: ChargeType): PersonalizationProtocols =>
  Object.fromEntries(
    Object.entries(prefixes).map(([name, prefix]) => [name, prefix + chargeType]),
  ) as PersonalizationProtocols

/** Values to display, by protocol. */
type ValuesByProtocol = Record<string, {value?: unknown; indexId?: unknown}[] | undefined>

/** Returns the analytics IDs of the personalized content that was shown with an offer. */
export function getPersonalizedContentIds(
  display: ValuesByProtocol,
  {grade, serviceTime}: Pick<Goods, 'grade' | 'serviceTime'>,
  protocols: PersonalizationProtocols,
) {
  const entries = (name: keyof PersonalizationProtocols) => display[protocols[name]] ?? []
  const findEntry = (name: keyof PersonalizationProtocols, shown: unknown) =>
    entries(name).find(({value}) => String(value) === String(shown))
  return [
    entries('goodsPageType')[0],
    entries('goodsRightsPic')[0],
    entries('goodsRightsTitle')[0],
    findEntry('goodsGradeSort', grade),
    findEntry('goodsServiceTimeSort', serviceTime),
  ].flatMap(entry => entry?.indexId || [])
}
