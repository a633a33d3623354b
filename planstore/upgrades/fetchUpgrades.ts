import {parseNumber} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {parseOffers} from '../core/goods/parseOffers'
import type {Goods} from '../core/goods/types'
import {GetUpgradeGoodList} from '../core/services/goods'
import {GetDeductionInfo, getRenewInfo} from '../core/services/orders'
import {protectModuleConfig} from '../core/settings/config'
import type {Id} from '../core/types'

export interface Upgrades {
  offers: Goods[]
  /** Remaining value of the current plan. */
  residualValue: unknown
  /** Whether the current plan began with a free period. */
  startedAsTrial: boolean
}

export const fetchResidualValue = async (deductStrategyId: Id): Promise<unknown> =>
  (await GetDeductionInfo({deductStrategyId, strategyType: 'vipStrategy'}))?.discountAmt

async function fetchStartedAsTrial(strategyId: Id): Promise<boolean> {
  const {payAmount} = await getRenewInfo({strategyId, chargeType: protectModuleConfig.chargeType})
  return parseNumber(payAmount) === 0
}

interface PlanToUpgrade {
  id: Id
  grade?: string | undefined
  serviceTime?: unknown
  allowDeviceNum?: unknown
}

interface KnownOffers {
  /** Offers passed by the previous screen. They replace the server's, even if the list is empty. */
  offers?: unknown
  /** Whether the offers were shown before. If so, those that the server no longer sells are dropped. */
  wereShown: boolean
}

/**
 * Loads the upgrades to another grade or duration, and the remaining value of the current plan. Undefined if there are
 * no upgrades.
 */
export async function fetchUpgrades(
  {id, grade, serviceTime, allowDeviceNum}: PlanToUpgrade,
  knownOffers?: KnownOffers,
): Promise<Upgrades | undefined> {
  const [offers, residualValue, isFromTrial] = await Promise.all([
    GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber: allowDeviceNum, upgradeType: 'levelAndTime'}),
    fetchResidualValue(id),
    fetchStartedAsTrial(id),
  ])
  const own = knownOffers?.offers ? parseOffers(knownOffers.offers) : offers
  const isOwn = ({goodsId}: Goods) => own.some(known => isSameId(known.goodsId, goodsId))
  const sold = knownOffers?.wereShown ? offers.filter(isOwn) : own
  return sold.length ? {offers: sold, residualValue, startedAsTrial: isFromTrial} : undefined
}
