import {reportError} from '@app/runtime/errors/reportError'
import {type AgentGuideDecision, fetchGuideDecision} from '../common/planChange/agentGuide'
import {hasRoom} from '../core/devices'
import {withLoading} from '../core/loading'
import {getOrderDetail} from '../core/services/orders'
import type {BoundPlan} from '../core/services/plans'
import type {DeviceRef, Id} from '../core/types'
import {isPlanChange, type ResultType} from './getResultType'
import type {PayResultScreenParams} from './parsePayResultParams'

/** Facts about a purchased plan that decide which screens follow the payment. */
export interface PurchasedPlan {
  strategyId: Id
  /** Current order number, which may differ from the one in the screen's parameters. */
  orderNo: string
  /** Whether the order was paid with the remaining value of the old plan. */
  isPaidByResidualValue: boolean
  /** Guides that are due, and the camera that they're for. */
  guides?: (AgentGuideDecision & {camera: Partial<DeviceRef>}) | undefined
  /**
   * Whether the plan has room for more cameras. Only determined if the agent's guide is due after a regular purchase,
   * and false otherwise.
   */
  hasRoomForMore: boolean
}

/** Plan that is being fetched. Resolves to undefined if the request fails. */
type PlanRequest = Promise<BoundPlan | undefined>

/**
 * Whether to check if the agent's setup guide is due. After a plan change, the agent is already set up. A trial paid
 * with the remaining value of the old plan is such a change, too.
 */
export function shouldCheckGuide(type: ResultType, isPaidByResidualValue: boolean): boolean {
  if (type === 'free') return !isPaidByResidualValue
  return !isPlanChange(type)
}

async function fetchIsPaidByResidualValue(orderNo: string): Promise<boolean> {
  if (!orderNo) return false
  try {
    const {remark} = await getOrderDetail({orderNo})
    return remark === 'deduction'
  } catch (failure) {
    // The user has paid, so show a result anyway. For a trial paid with remaining value, it's that of a free plan.
    reportError(failure)
    return false
  }
}

/** Checks which guides are due for the camera in the screen's parameters, or else for the plan's only camera. */
async function fetchDueGuides(
  {device, isShare, batchBuy, enterFrom}: PayResultScreenParams,
  planRequest: PlanRequest,
): Promise<PurchasedPlan['guides']> {
  if (batchBuy) return undefined
  if (device.deviceId) {
    const guides = await fetchGuideDecision(device as DeviceRef, {isShare, enterFrom})
    return {camera: device, ...guides}
  }
  const plan = await planRequest
  const [onlyCamera, ...otherCameras] = plan?.bindedDevices ?? []
  if (!onlyCamera || otherCameras.length > 0) return undefined
  const guides = await fetchGuideDecision(onlyCamera, {enterFrom})
  return {camera: onlyCamera, ...guides}
}

/** Fetches what decides which screens follow the purchase of a plan. */
export async function fetchPurchasedPlan(
  payment: PayResultScreenParams,
  {strategyId, orderNo, planRequest}: {strategyId: Id; orderNo: string; planRequest: PlanRequest},
): Promise<PurchasedPlan> {
  const {type, isFromAgentPage} = payment
  const residualValueRequest = fetchIsPaidByResidualValue(orderNo)
  // Only a trial's guide depends on how the order was paid, so other purchases fetch theirs without waiting for it.
  const isTrialPaidByResidualValue = type === 'free' && (await residualValueRequest)
  const needsGuideCheck = isFromAgentPage || shouldCheckGuide(type, isTrialPaidByResidualValue)
  const guides = needsGuideCheck ? await withLoading(fetchDueGuides(payment, planRequest)) : undefined

  let hasRoomForMore = false
  if (type === 'pay' && guides?.needAiAgentGuide) {
    const plan = await planRequest
    hasRoomForMore = plan !== undefined && hasRoom(plan)
  }
  return {strategyId, orderNo, isPaidByResidualValue: await residualValueRequest, guides, hasRoomForMore}
}
