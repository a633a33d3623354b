import {type DeductionInfo, getPlanChangePrice} from '../../common/prices/residual'
import type {BuyInfo, Goods} from '../../core/goods/types'

/** Builds the checkout data for replacing the current plan with an offer. */
export function buildPlanChange(
  goods: Goods,
  plan: DeductionInfo & {grade: string; _key: string},
  inAppStore: boolean,
): BuyInfo & {disabled: boolean} {
  const price = getPlanChangePrice(goods, plan, inAppStore ? 'appStore' : 'residual')
  return {
    goods,
    buyType: price.direction,
    priceInfo: {
      finalPrice: price.now,
      strikethroughPrice: price.struck,
      zeroOrderFlag: Number(price.now) === 0,
    },
    iosGradeModifyType: inAppStore ? getGradeChange(goods, plan) : undefined,
    // The user already has this plan.
    disabled: goods._key === plan._key,
  }
}

const getGradeChange = (goods: Goods, plan: {grade: string}) => (goods.grade === plan.grade ? 'same' : 'differ')
