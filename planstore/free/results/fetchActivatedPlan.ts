import {reportError} from '@app/runtime/errors/reportError'
import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {delay} from '@app/runtime/utils/timing'
import type {StrategyInfo} from '../../core/records/types'
import {getOrderDetail, getStrategyIdByOrder} from '../../core/services/orders'
import {fetchPlanDetail} from '../../core/services/plans'
import type {Id} from '../../core/types'

const MAX_RETRIES = 10
const RETRY_DELAY_MS = 500

/** Fetches the plan ID of an order. Retries failed requests, but accepts a response without an ID. */
async function fetchPlanIdOfOrder(orderNo: string): Promise<Id | undefined> {
  for (let retries = 0; ; retries++) {
    try {
      const {strategyId} = await getStrategyIdByOrder({orderNo})
      return strategyId
    } catch (failure) {
      if (retries === MAX_RETRIES) throw failure
      reportError(failure)
      await delay(RETRY_DELAY_MS)
    }
  }
}

/** Fetches the activated plan by its ID or its order number. Returns undefined if there is no such plan. */
export async function fetchActivatedPlan({strategyId, orderNo}: {strategyId: Id; orderNo?: string}) {
  let planId: Id | undefined = strategyId
  if (!planId && orderNo) planId = await fetchPlanIdOfOrder(orderNo)
  if (!planId) return undefined
  const {strategyInfo} = await fetchPlanDetail(planId)
  return strategyInfo
}

export type PlanAfterTrial = Pick<StrategyInfo, 'level' | 'serviceTime'>

/** Fetches the grade and duration of the plan that follows the free period of an order. */
export async function fetchPlanAfterTrial(orderNo: string): Promise<PlanAfterTrial | undefined> {
  const order = await getOrderDetail({orderNo})
  const goods = toRecord(order.goodList[0])
  const goodsItemData = toRecord(goods?.goodsItemData)
  const spec = toRecord(goodsItemData?.spec)
  if (!spec) return undefined
  return {level: parseString(spec.level), serviceTime: parseNumber(spec.serviceTime)}
}
