import type {ChargeType} from '../types'
import type {Goods} from './types'

/** Where the server says how the shop's page looks for a user: each name goes out with the charge type behind it. */
const prefixes = {
  goodsPageType: 'vas_goods_interaction_display_styleV2_',
  goodsGradeSort: 'vas_goods_grade_sort_',
  goodsServiceTimeSort: 'vas_goods_servicetime_sort_',
  goodsRightsTitle: 'vas_goods_title_',
  goodsRightsPic: 'vas_goods_picture_',
}
export type GoodsProtocols = Record<keyof typeof prefixes, string>

export const goodsProtocols = (chargeType: ChargeType): GoodsProtocols =>
  Object.fromEntries(Object.entries(prefixes).map(([name, prefix]) => [name, prefix + chargeType])) as GoodsProtocols

/** What the server wants shown, by protocol. */
type Display = Record<string, {value?: unknown; indexId?: unknown}[] | undefined>

/** The ids of all that led to an offer, for analytics. */
export function displayIds(
  display: Display,
  {grade, serviceTime}: Pick<Goods, 'grade' | 'serviceTime'>,
  protocols: GoodsProtocols,
) {
  const entries = (name: keyof GoodsProtocols) => display[protocols[name]] ?? []
  const holding = (name: keyof GoodsProtocols, shown: unknown) =>
    entries(name).find(({value}) => String(value) === String(shown))
  return [
    entries('goodsPageType')[0],
    entries('goodsRightsPic')[0],
    entries('goodsRightsTitle')[0],
    holding('goodsGradeSort', grade),
    holding('goodsServiceTimeSort', serviceTime),
  ].flatMap(entry => entry?.indexId || [])
}
