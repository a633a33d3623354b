import {protectModuleConfig} from '../../core/config'
import {readOffers} from '../../core/goods/readOffers'
import type {Goods} from '../../core/goods/types'
import {GetUpgradeGoodList} from '../../core/services/goods'
import {GetDeductionInfo, getRenewInfo} from '../../core/services/orders'
import type {Id} from '../../core/types'

export interface Upgrades {
  offers: Goods[]
  /** What is left of the price of the plan in use. */
  residual: unknown
  /** That plan began with a free period. */
  beganFree: boolean
}

export const restOfPlan = async (deductStrategyId: Id): Promise<unknown> =>
  (await GetDeductionInfo({deductStrategyId, strategyType: 'vipStrategy'}))?.discountAmt

async function beganFree(strategyId: Id): Promise<boolean> {
  const {payAmount} = await getRenewInfo({strategyId, chargeType: protectModuleConfig.chargeType})
  return payAmount !== undefined && payAmount !== '' && Number(payAmount) === 0
}

interface PlanInUse {
  id: Id
  grade?: string | undefined
  serviceTime?: unknown
  allowDeviceNum?: unknown
}

/**
 * What a plan can turn into, by grade and length, and what it is still worth. Offers that the opener has at hand take the
 * place of the server's, even none.
 */
export async function loadUpgrades(
  {id, grade, serviceTime, allowDeviceNum}: PlanInUse,
  atHand?: unknown,
): Promise<Upgrades> {
  const [offers, residual, isFromTrial] = await Promise.all([
    GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber: allowDeviceNum, upgradeType: 'levelAndTime'}),
    restOfPlan(id),
    beganFree(id),
  ])
  const own = atHand ? readOffers(atHand) : offers
  return {offers: own, residual, beganFree: isFromTrial}
}
