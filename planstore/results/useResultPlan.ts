import {useLoad} from '@app/runtime/screen/useLoad'
import {money} from '@app/services/base/money'
import {formatPricePeriod} from '../common/plans/periodTexts'
import {tryFetchPayType} from '../common/prices/tryFetchPayType'
import {currencyShow} from '../core/goods/currencyShow'
import {parseRecords} from '../core/records/fields'
import {fetchRenewOrderBilling} from '../core/services/orders'
import {fetchPlanDetail} from '../core/services/plans'
import type {Id} from '../core/types'
import {useLoadingOverlay} from '../core/useLoadingOverlay'
import {parsePlanOrOffer} from './parsePlanOrOffer'
import type {ResultParams} from './parseResultParams'

interface UpgradePrices {
  now: string
  /** Price of each renewal. */
  later: string
}

/** Fetches what an upgrade costs. Resolves to undefined if either price is unknown. */
async function fetchUpgradePrices(orderNo: string): Promise<UpgradePrices | undefined> {
  const {curName, currencySymbol, serviceTime, orderBilling} = await fetchRenewOrderBilling({orderNo})
  const billingPeriods = parseRecords(orderBilling)
  const firstPeriod = billingPeriods.find(({term}) => Number(term) === 1)
  const secondPeriod = billingPeriods.find(({term}) => Number(term) === 2)
  if (firstPeriod?.amount === undefined || secondPeriod?.amount === undefined) return undefined
  const currency = currencyShow(curName, currencySymbol)
  return {
    now: money(currency, firstPeriod.amount),
    later: money(currency, secondPeriod.amount, formatPricePeriod(serviceTime ?? 0)),
  }
}

async function fetchBoughtPlan(strategyId: Id) {
  const detail = await fetchPlanDetail(strategyId)
  return {...detail, strategyInfo: parsePlanOrOffer(detail.strategyInfo)}
}

/** Loads the plan for the result screen and, after an upgrade, its prices. */
export function useResultPlan({strategyId, orderNo, buyType, goods}: ResultParams) {
  // After a downgrade, the user doesn't have the new plan until it begins, so there is nothing to fetch.
  const shouldFetch = strategyId !== undefined && buyType !== 'downgrade'
  const plan = useLoad({load: async () => (shouldFetch ? fetchBoughtPlan(strategyId) : undefined)})
  useLoadingOverlay(shouldFetch && plan.status === 'loading')
  const isUpgrade = shouldFetch && buyType === 'upgrade'
  const upgradePrices = useLoad({
    async load() {
      if (!isUpgrade || !orderNo) return undefined
      const [payType, prices] = await Promise.all([tryFetchPayType(strategyId), fetchUpgradePrices(orderNo)])
      // The App Store charges its own prices, so the server's don't apply.
      return payType === 'elsewhere' ? prices : undefined
    },
  })
  return {
    isLoaded: plan.status !== 'loading',
    boughtPlan: plan.data,
    shownPlan: shouldFetch ? plan.data?.strategyInfo : goods,
    upgradePrices: upgradePrices.data,
  }
}
