import {type AgentGuideDecision, fetchGuideDecision} from '../common/planChange/agentGuide'
import type {LaunchFields} from '../core/containers'
import {hasRoom} from '../core/devices'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
import {withLoading} from '../core/loading'
import type {BoundPlan} from '../core/services/plans'
import type {DeviceRef} from '../core/types'
import {isPlanChange, type ResultType} from './getResultType'
import type {PayResultScreenParams} from './parsePayResultParams'

/** Guides that are due for a camera. */
export interface DueGuides extends AgentGuideDecision {
  camera: Partial<DeviceRef>
}

/** Plan that is being fetched. Resolves to undefined if the request fails. */
type PlanRequest = Promise<BoundPlan | undefined>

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

/**
 * Whether to check if the agent's setup guide is due. After a plan change, the agent is already set up. A trial paid
 * with the remaining value of the old plan is such a change, too.
 */
export function shouldCheckGuide(type: ResultType, isPaidByResidualValue: boolean): boolean {
  if (type === 'free') return !isPaidByResidualValue
  return !isPlanChange(type)
}

/** Returns the due guides if the agent's guide follows the payment, or undefined if the payment's result does. */
export async function fetchNextGuide(
  payment: PayResultScreenParams,
  planRequest: PlanRequest,
  launch: LaunchFields,
): Promise<DueGuides | undefined> {
  const guides = await withLoading(fetchDueGuides(payment, planRequest))
  if (!guides?.needAiAgentGuide) return undefined
  if (payment.type !== 'pay') return guides
  const plan = await planRequest
  // The payment and the container that shows its result may have different entry points.
  const entryPoints = [payment.enterFrom, launch.enter_from]
  const isAddingCamera = entryPoints.some(enter_from => isAddDeviceFreeTrialActivate({...launch, enter_from}))
  // The result screen lets the user add cameras while the plan has room. In a promotion, all are selected already.
  const offersMoreCameras = plan && hasRoom(plan) && !payment.isFromPromotion && !isAddingCamera
  return offersMoreCameras ? undefined : guides
}
