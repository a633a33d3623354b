import {t} from '@app/runtime/i18n/t'
import {type ChosenBenefits, chooseBenefits, type PersonalizedBenefit} from './chooseBenefits'
import type {GoodsPageState} from './goodsPageReducer'

const noPlanBenefitKeys = [
  'deviceactive_table_content_str1',
  'service_new_purchase_page_no_plan_right2',
  'service_new_purchase_page_no_plan_right3',
]

/**
 * Returns the benefits to show for the selected plan or for "No Plan". For a plan, there are none in the `cameras`
 * layout, and none in the others until the personalized ones have loaded.
 */
export function getShownBenefits(
  {displaySettings, isNoPlan, plan, recommendData}: GoodsPageState,
  personal: PersonalizedBenefit[] | undefined,
): ChosenBenefits {
  if (isNoPlan) return {rights: noPlanBenefitKeys.map(key => ({text: t(`vasGoods:${key}`)})), uids: []}
  const layout = displaySettings?.layout
  if (layout === 'cameras' || !personal || !plan.goods) return {rights: [], uids: []}
  return chooseBenefits({goods: plan.goods, personal, recommendData, limit: layout === 'noPlanTab' ? 3 : 4})
}
