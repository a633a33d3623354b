import {useLoad} from '@app/runtime/screen/useLoad'
import {money} from '@app/services/base/money'
import {countedUnit} from '../common/plans/periodTexts'
import {originalPayType} from '../common/prices/originalPayType'
import {currencyShow} from '../core/goods/currencyShow'
import {records} from '../core/records/fields'
import {readPlanDetail} from '../core/records/readPlanDetail'
import {fetchRenewOrderBilling} from '../core/services/orders'
import {getStrategyDeviceList} from '../core/services/plans'
import type {Id} from '../core/types'
import {useCover} from '../core/useCover'
import {type Result, shownPlan} from './readResult'

/** Fetches what an upgrade costs now and at each renewal. Resolves to undefined if either price is unknown. */
async function billing(orderNo: string): Promise<{now: string; later: string} | undefined> {
  const {curName, currencySymbol, serviceTime, orderBilling} = await fetchRenewOrderBilling({orderNo})
  const amountOf = (wanted: number) => records(orderBilling).find(({term}) => Number(term) === wanted)?.amount
  const [first, later] = [amountOf(1), amountOf(2)]
  if (first === undefined || later === undefined) return undefined
  const currency = currencyShow(curName, currencySymbol)
  return {now: money(currency, first), later: money(currency, later, countedUnit(serviceTime ?? 0))}
}

async function readBought(strategyId: Id) {
  const detail = readPlanDetail(await getStrategyDeviceList({id: strategyId}))
  return {...detail, strategyInfo: shownPlan(detail.strategyInfo)}
}

/** Loads the plan for the result screen and, after an upgrade, its prices. */
export function useResultPlan({strategyId, orderNo, buyType, goods}: Result) {
  // After a downgrade, the user doesn't have the new plan until it begins, so there is nothing to fetch.
  const isAsked = strategyId !== undefined && buyType !== 'downgrade'
  const plan = useLoad({load: async () => (isAsked ? readBought(strategyId) : undefined)})
  useCover(isAsked && plan.status === 'loading')
  const isUpgrade = isAsked && buyType === 'upgrade'
  const terms = useLoad({
    async load() {
      if (!isUpgrade || !orderNo) return undefined
      const [{payType, isInApplePay}, amounts] = await Promise.all([originalPayType(strategyId), billing(orderNo)])
      // The App Store charges its own prices, so the server's don't apply.
      return payType && !isInApplePay ? amounts : undefined
    },
  })
  return {
    isLoaded: plan.status !== 'loading',
    bought: plan.data,
    shown: plan.data?.strategyInfo ?? (isAsked ? undefined : goods),
    terms: terms.data,
  }
}
