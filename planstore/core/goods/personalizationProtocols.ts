import type {PersonalizedValues} from '../personalization'
import type {ChargeType} from '../types'
import type {Goods} from './types'

/** Returns the display protocols by which the server adapts the shop to a user. */
export const getPersonalizationProtocols = (chargeType: ChargeType) => ({
  goodsPageType: `vas_goods_interaction_display_styleV2_${chargeType}`,
  goodsGradeSort: `vas_goods_grade_sort_${chargeType}`,
  goodsServiceTimeSort: `vas_goods_servicetime_sort_${chargeType}`,
  goodsRightsTitle: `vas_goods_title_${chargeType}`,
  goodsRightsPic: `vas_goods_picture_${chargeType}`,
})
export type PersonalizationProtocols = ReturnType<typeof getPersonalizationProtocols>

/** Returns the analytics IDs of the personalized content that was shown with an offer. */
export function getPersonalizedContentIds(
  display: PersonalizedValues,
  {grade, serviceTime}: Pick<Goods, 'grade' | 'serviceTime'>,
  protocols: PersonalizationProtocols,
): unknown[] {
  const getFirst = (protocol: string) => display[protocol]?.[0]
  const findValue = (protocol: string, shown: string | number) =>
    display[protocol]?.find(({value}) => String(value) === String(shown))
  const shownEntries = [
    getFirst(protocols.goodsPageType),
    getFirst(protocols.goodsRightsPic),
    getFirst(protocols.goodsRightsTitle),
    findValue(protocols.goodsGradeSort, grade),
    findValue(protocols.goodsServiceTimeSort, serviceTime),
  ]
  return shownEntries.map(entry => entry?.indexId).filter(Boolean)
}
