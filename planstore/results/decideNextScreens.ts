import {getGuideRoute} from '../common/planChange/agentGuide'
import {getBaseRoute, type RouteEntry} from '../common/planChange/payNavigation'
import type {LaunchFields} from '../core/containers'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
import type {PurchasedPlan} from './fetchPurchasedPlan'
import {isPlanChange} from './getResultType'
import type {PayResultScreenParams} from './parsePayResultParams'

export interface NextScreens {
  next: RouteEntry
  /** Screens to put below `next`. Undefined keeps those of the container where the payment began. */
  below?: RouteEntry[] | undefined
}

/** Decides which screens follow a payment. `launch` is how the container of the payment result was opened. */
export function decideNextScreens(
  payment: PayResultScreenParams,
  plan: PurchasedPlan,
  launch: LaunchFields,
): NextScreens {
  const {type, origin, device, params, lastRnKey: rnKey} = payment
  // The payment may have another entry point than the container of its result.
  const isAddingCamera = isAddDeviceFreeTrialActivate({...launch, enter_from: payment.enterFrom})
  const wasOpenedToAddCamera = isAddDeviceFreeTrialActivate(launch)

  // Skip the agent's guide if the plan has room for more cameras, which the result screen lets the user add. In a
  // promotion, all cameras have been selected already.
  const canAddMoreCameras = plan.hasRoomForMore && !payment.isFromPromotion && !isAddingCamera && !wasOpenedToAddCamera
  if (plan.guides?.needAiAgentGuide && !canAddMoreCameras) {
    const {camera, needShapeDetectionGuide} = plan.guides
    const pageType = type === 'free' ? 'free' : 'purchase'
    const next = getGuideRoute({camera, pageType, needShapeDetectionGuide}, launch)
    if (isAddingCamera) return {next, below: []}
    const cameraParams = {...params, isNeedShapeDetectionModal: needShapeDetectionGuide}
    return {next, below: [getBaseRoute({device: camera, params: cameraParams, rnKey})]}
  }

  const next = getResultRoute(payment, plan)
  if (!origin) return {next, below: wasOpenedToAddCamera ? [] : undefined}
  if (isAddingCamera) return {next, below: []}
  if (origin === 'hub') return {next, below: [getBaseRoute({params, rnKey})]}
  return {next, below: [getBaseRoute({device, params, rnKey})]}
}

/** Returns the screen that shows the result of a payment. */
function getResultRoute(
  {type, device, isShare, orderNo, isFromPromotion, batchBuy, goods, buyType}: PayResultScreenParams,
  {strategyId, isPaidByResidualValue}: PurchasedPlan,
): RouteEntry {
  if (type === 'free' && !isPaidByResidualValue)
    return {
      name: 'vipStrategyFreeStrategyResult',
      params: {...device, orderNo, strategyId, isNormal: false, isShare},
    }
  const resultType = isPlanChange(type) ? type : 'pay'
  const buyTypes = {pay: 'buy', upgrade: 'upgrade', downgrade: 'downgrade', iosModifyDiffLevel: buyType}
  return {
    name: 'vipStrategyResult',
    params: {
      deviceInfo: {...device, isShare},
      ...(resultType !== 'upgrade' && {customInfo: {isFromPromotion, batchBuy}}),
      strategyRouteInfo: {strategyId, orderNo, type: resultType, buyType: buyTypes[resultType], goods},
    },
  }
}
