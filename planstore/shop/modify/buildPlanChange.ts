import {type DeductionInfo, getPlanChangePrice} from '../../common/prices/residual'
import type {BuyInfo, Goods} from '../../core/goods/types'
import type {Amount} from '../../core/types'

/** Builds the checkout data for replacing the current plan with an offer. */
export function buildPlanChange(
  goods: Goods,
  plan: DeductionInfo & {grade: string; _key: string},
  inAppStore: boolean,
): BuyInfo & {disabled: boolean} {
  const {direction, now, struck} = getPlanChangePrice(goods, plan, inAppStore ? 'appStore' : 'residual')
  return {
    goods,
    buyType: direction,
    priceInfo: {
      finalPrice: now as Amount,
      ...(struck !== undefined && {strikethroughPrice: struck as Amount}),
      zeroOrderFlag: Number(now) === 0,
    },
    ...(inAppStore && {iosGradeModifyType: goods.grade === plan.grade ? 'same' : 'differ'}),
    // The user already has this plan.
    disabled: goods._key === plan._key,
  }
}
