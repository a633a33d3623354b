import {reportError} from '@app/runtime/errors/reportError'
import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {readPlanDetail} from '../../core/records/readPlanDetail'
import type {StrategyInfo} from '../../core/records/types'
import {getOrderDetail, getStrategyIdByOrder} from '../../core/services/orders'
import {getStrategyDeviceList} from '../../core/services/plans'
import type {Id} from '../../core/types'

const QUESTIONS = 11
const PAUSE = 500

/** Fetches the plan ID of an order. Retries failed requests, but accepts a response without an ID. */
async function planOfOrder(orderNo: string): Promise<Id | undefined> {
  for (let question = 1; ; question++) {
    try {
      return (await getStrategyIdByOrder({orderNo})).strategyId
    } catch (failure) {
      if (question === QUESTIONS) throw failure
      reportError(failure)
      await new Promise(done => setTimeout(done, PAUSE))
    }
  }
}

/** Fetches the activated plan by its ID or its order number. Returns undefined if there is no such plan. */
export async function findBegunPlan({strategyId, orderNo}: {strategyId: Id; orderNo: string}) {
  const id = strategyId || (orderNo && (await planOfOrder(orderNo)))
  return id ? readPlanDetail(await getStrategyDeviceList({id})).strategyInfo : undefined
}

/** Fetches the grade and duration of the plan that follows the free period of an order. */
export async function findRenewingPlan(
  orderNo: string,
): Promise<Pick<StrategyInfo, 'level' | 'serviceTime'> | undefined> {
  const [goods] = (await getOrderDetail({orderNo})).goodList
  const spec = recordOf(recordOf(recordOf(goods)?.goodsItemData)?.spec)
  return spec && {level: text(spec.level), serviceTime: number(spec.serviceTime)}
}
