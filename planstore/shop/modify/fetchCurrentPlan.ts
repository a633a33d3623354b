import {goodsKey} from '../../core/goods/goodsKey'
import {toOfferGrade} from '../../core/grades/grades'
import {GetDeductionInfo} from '../../core/services/orders'
import {getStrategyInfoAndRights} from '../../core/services/plans'
import type {ChargeType, Environment, Id} from '../../core/types'

/** `strategyType` of renewing plans, in responses where it is a number. */
const RENEWING_TYPE = 3

interface CurrentPlanQuery {
  strategyId: Id
  chargeType: ChargeType
  environment: Environment
  /** Whether the plan is changed in the App Store, which doesn't deduct its remaining value from the new price. */
  inAppStore: boolean
}

/**
 * Fetches the plan to change with its benefits, its remaining value (if it is deducted) and the key of the matching
 * offer.
 */
export async function fetchCurrentPlan({strategyId, chargeType, environment, inAppStore}: CurrentPlanQuery) {
  const [plan, remainingValue] = await Promise.all([
    getStrategyInfoAndRights({id: strategyId}, chargeType),
    inAppStore ? {} : GetDeductionInfo({deductStrategyId: strategyId, strategyType: chargeType}, environment),
  ])
  if (!remainingValue) throw new Error('The server returned no remaining value for the current plan')
  const grade = toOfferGrade(plan.grade)
  const matchingOffer = {
    grade,
    renewFlag: 'renew',
    allowDeviceNumber: plan.allowDeviceNum,
    serviceTime: plan.serviceTime,
  } as const
  const isRenewing = typeof plan.strategyType === 'number' ? plan.strategyType === RENEWING_TYPE : plan.renewFlag
  return {
    ...plan,
    // Has `discountAmt`, `salePrice` and `serviceTime`, from which the price of a change is calculated.
    ...remainingValue,
    grade,
    renewFlag: isRenewing,
    allowDeviceNumber: plan.allowDeviceNum,
    bindDeviceNumber: plan.bindDeviceNum,
    _key: goodsKey(matchingOffer, chargeType),
  }
}

export type CurrentPlan = Awaited<ReturnType<typeof fetchCurrentPlan>>
