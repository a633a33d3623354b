import {reportError} from '@app/runtime/errors/reportError'
import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import type {StrategyInfo} from '../../core/records/types'
import {getOrderDetail, getStrategyIdByOrder} from '../../core/services/orders'
import {fetchPlanDetail} from '../../core/services/plans'
import type {Id} from '../../core/types'

const MAX_ATTEMPTS = 11
const RETRY_DELAY_MS = 500

/** Fetches the plan ID of an order. Retries failed requests, but accepts a response without an ID. */
async function fetchPlanIdOfOrder(orderNo: string): Promise<Id | undefined> {
  for (let attempt = 1; ; attempt++) {
    try {
      return (await getStrategyIdByOrder({orderNo})).strategyId
    } catch (failure) {
      if (attempt === MAX_ATTEMPTS) throw failure
      reportError(failure)
      await new Promise(done => setTimeout(done, RETRY_DELAY_MS))
    }
  }
}

/** Fetches the activated plan by its ID or its order number. Returns undefined if there is no such plan. */
export async function fetchActivatedPlan({strategyId, orderNo}: {strategyId: Id; orderNo: string}) {
  const id = strategyId || (orderNo && (await fetchPlanIdOfOrder(orderNo)))
  if (!id) return undefined
  const {strategyInfo} = await fetchPlanDetail(id)
  return strategyInfo
}

/** Fetches the grade and duration of the plan that follows the free period of an order. */
export async function fetchPlanAfterTrial(
  orderNo: string,
): Promise<Pick<StrategyInfo, 'level' | 'serviceTime'> | undefined> {
  const [goods] = (await getOrderDetail({orderNo})).goodList
  const spec = toRecord(toRecord(toRecord(goods)?.goodsItemData)?.spec)
  return spec && {level: parseString(spec.level), serviceTime: parseNumber(spec.serviceTime)}
}
