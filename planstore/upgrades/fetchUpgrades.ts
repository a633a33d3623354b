import {parseNumber} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {canBuyInAppStore} from '../core/appStore/appStore'
import {parseOffers} from '../core/goods/parseOffers'
import type {Goods} from '../core/goods/types'
import {GetUpgradeGoodList} from '../core/services/goods'
import {GetDeductionInfo, getRenewInfo} from '../core/services/orders'
import {fetchPlanDetail} from '../core/services/plans'
import {protectModuleConfig} from '../core/settings/config'
import type {Id} from '../core/types'

export interface Upgrades {
  /** ID of the current plan. */
  planId: Id
  offers: Goods[]
  /** Remaining value of the current plan. */
  residualValue: unknown
  /** Whether the current plan began with a free period. */
  startedAsTrial: boolean
  /** Whether the App Store sells the upgrades. */
  inAppStore: boolean
}

interface PlanToUpgrade {
  id: Id
  grade?: string | undefined
  serviceTime?: unknown
  allowDeviceNum?: unknown
}

interface PassedOffers {
  /** Offers passed by the previous screen, if any. */
  offers?: unknown
  /** Whether the screen has already shown them. */
  isReload: boolean
}

/** Thrown if the current plan renews in the App Store, but the upgrade can't be bought there. */
export class RenewsInAppStoreError extends Error {}

/**
 * Loads the upgrades to another grade or duration, and the remaining value of the current plan. Resolves to undefined if
 * there are no upgrades.
 */
export async function fetchUpgrades(
  {id, grade, serviceTime, allowDeviceNum}: PlanToUpgrade,
  passed?: PassedOffers,
): Promise<Upgrades | undefined> {
  // Check this first, because the requests below say whether the App Store sells the upgrades.
  const inAppStore = await canBuyInAppStore()
  const [serverOffers, residualValue, {payType, payAmount}] = await Promise.all([
    GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber: allowDeviceNum, upgradeType: 'levelAndTime'}),
    fetchResidualValue(id),
    getRenewInfo({strategyId: id, chargeType: protectModuleConfig.chargeType}),
  ])
  const offers = selectOffers(serverOffers, passed)
  if (offers.length === 0) return undefined

  const isAppStorePlan = String(payType).toLowerCase() === 'applepay'
  if (isAppStorePlan && !inAppStore) {
    const {strategyInfo} = await fetchPlanDetail(id)
    // If the upgrade were paid in another way, the App Store would keep charging for the old plan.
    if (strategyInfo.renewFlag) throw new RenewsInAppStoreError('The App Store is unavailable')
  }
  return {planId: id, offers, residualValue, startedAsTrial: parseNumber(payAmount) === 0, inAppStore}
}

/**
 * Returns the server's offers, unless the previous screen has passed some. The first load then shows the passed offers,
 * even if the list is empty, and a reload shows those of them that the server still sells, with their current terms.
 */
function selectOffers(serverOffers: Goods[], passed: PassedOffers | undefined): Goods[] {
  if (!passed?.offers) return serverOffers
  const passedOffers = parseOffers(passed.offers)
  if (!passed.isReload) return passedOffers
  return serverOffers.filter(offer => passedOffers.some(({goodsId}) => isSameId(goodsId, offer.goodsId)))
}

/** Fetches the remaining value of a plan. */
export async function fetchResidualValue(deductStrategyId: Id): Promise<unknown> {
  const deduction = await GetDeductionInfo({deductStrategyId, strategyType: 'vipStrategy'})
  return deduction?.discountAmt
}
