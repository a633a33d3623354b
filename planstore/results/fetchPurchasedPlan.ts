import {reportError} from '@app/runtime/errors/reportError'
import {type AgentGuideDecision, fetchGuideDecision} from '../common/planChange/agentGuide'
import type {LaunchFields} from '../core/containers'
import {hasRoom} from '../core/devices'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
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
  /** Due guides if the agent's guide comes next. Undefined if the result of the payment does. */
  guide?: DueGuides | undefined
}

/** Guides that are due for a camera. */
interface DueGuides extends AgentGuideDecision {
  camera: Partial<DeviceRef>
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
export async function fetchDueGuides(
  {device, isShare, batchBuy, enterFrom}: PayResultScreenParams,
  planRequest: PlanRequest,
): Promise<DueGuides | undefined> {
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

interface PlanQuery {
  payment: PayResultScreenParams
  strategyId: Id
  orderNo: string
  planRequest: PlanRequest
  /** How the container of the payment result was opened. */
  launch: LaunchFields
}

/** Fetches what decides which screens follow the purchase of a plan. */
export async function fetchPurchasedPlan(query: PlanQuery): Promise<PurchasedPlan> {
  const {payment, strategyId, orderNo} = query
  const residualValueRequest = fetchIsPaidByResidualValue(orderNo)
  // Only a trial's guide depends on how the order was paid, so other purchases fetch theirs without waiting for it.
  const isTrialPaidByResidualValue = payment.type === 'free' && (await residualValueRequest)
  const needsGuideCheck = shouldCheckGuide(payment.type, isTrialPaidByResidualValue)
  const guide = needsGuideCheck ? await fetchNextGuide(query) : undefined
  return {strategyId, orderNo, isPaidByResidualValue: await residualValueRequest, guide}
}

/** Fetches the due guides if the agent's guide comes next. */
async function fetchNextGuide({payment, planRequest, launch}: PlanQuery): Promise<DueGuides | undefined> {
  const guides = await withLoading(fetchDueGuides(payment, planRequest))
  if (!guides?.needAiAgentGuide) return undefined
  const plan = payment.type === 'pay' ? await planRequest : undefined
  // The payment and the container that shows its result may have different entry points.
  const entryPoints = [payment.enterFrom, launch.enter_from]
  const isAddingCamera = entryPoints.some(enter_from => isAddDeviceFreeTrialActivate({...launch, enter_from}))
  // The result screen lets the user add cameras while the plan has room. In a promotion, all are selected already.
  const offersMoreCameras = plan && hasRoom(plan) && !payment.isFromPromotion && !isAddingCamera
  return offersMoreCameras ? undefined : guides
}
