import {getGuideRoute} from '../common/planChange/agentGuide'
import {getBaseRoute, type RouteEntry} from '../common/planChange/payNavigation'
import type {LaunchFields} from '../core/containers'
import {bool2string} from '../core/devices'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
import type {PurchasedPlan} from './fetchPurchasedPlan'
import {isPlanChange} from './getResultType'
import type {PayResultScreenParams} from './parsePayResultParams'

export interface NextScreens {
  next: RouteEntry
  /**
   * Screens to put below `next`. Undefined keeps those of the container where the payment began. With an empty list,
   * going back closes the store, so that the user can continue to add a camera.
   */
  below?: RouteEntry[] | undefined
}

/** Decides which screens follow a payment. `launch` is how the container of the payment result was opened. */
export function decideNextScreens(
  payment: PayResultScreenParams,
  plan: PurchasedPlan,
  launch: LaunchFields,
): NextScreens {
  const {type, origin, device, params, lastRnKey: rnKey} = payment
  // The payment and the container that shows its result may have different entry points.
  const wasBoughtWhileAddingCamera = isAddDeviceFreeTrialActivate({...launch, enter_from: payment.enterFrom})
  const wasOpenedWhileAddingCamera = isAddDeviceFreeTrialActivate(launch)
  const isAddingCamera = wasBoughtWhileAddingCamera || wasOpenedWhileAddingCamera

  // Skip the agent's guide if the plan has room for more cameras, which the result screen lets the user add. In a
  // promotion, all cameras have been selected already.
  const canAddMoreCameras = plan.hasRoomForMore && !payment.isFromPromotion && !isAddingCamera
  if (plan.guides?.needAiAgentGuide && !canAddMoreCameras) {
    const {camera, needShapeDetectionGuide} = plan.guides
    const pageType = type === 'free' ? 'free' : 'purchase'
    const next = getGuideRoute({camera, pageType, needShapeDetectionGuide}, launch)
    const cameraParams = {...params, isNeedShapeDetectionModal: needShapeDetectionGuide}
    const cameraRoute = getBaseRoute({device: camera, params: cameraParams, rnKey})
    return {next, below: wasBoughtWhileAddingCamera ? [] : [cameraRoute]}
  }

  const next = getResultRoute(payment, plan)
  const isFromShop = origin === undefined
  // Only here, the container's entry point decides what stays below. Everywhere else, the payment's does.
  if (isFromShop) return {next, below: wasOpenedWhileAddingCamera ? [] : undefined}
  const originRoute = origin === 'hub' ? getBaseRoute({params, rnKey}) : getBaseRoute({device, params, rnKey})
  return {next, below: wasBoughtWhileAddingCamera ? [] : [originRoute]}
}

/** Returns the screen that shows the result of a payment. */
function getResultRoute(payment: PayResultScreenParams, plan: PurchasedPlan): RouteEntry {
  const {type, device, isShare, goods} = payment
  const {strategyId, orderNo, isPaidByResidualValue} = plan
  if (type === 'free' && !isPaidByResidualValue) {
    const params = {...device, orderNo, strategyId, isNormal: false, isShare}
    return {name: 'vipStrategyFreeStrategyResult', params}
  }
  const resultType = isPlanChange(type) ? type : 'pay'
  const buyType = getResultBuyType(payment)
  const params = {
    deviceInfo: {...device, isShare},
    strategyRouteInfo: {strategyId, orderNo, type: resultType, buyType, goods},
  }
  if (resultType === 'upgrade') return {name: 'vipStrategyResult', params}
  // Used only for the buttons after a purchase.
  const customInfo = {
    isFromPromotion: payment.isFromPromotion ? 'true' : undefined,
    batchBuy: bool2string(payment.batchBuy),
  }
  return {name: 'vipStrategyResult', params: {...params, customInfo}}
}

function getResultBuyType({type, buyType}: PayResultScreenParams): string {
  switch (type) {
    case 'upgrade':
    case 'downgrade':
      return type
    case 'iosModifyDiffLevel':
      return buyType
    default:
      return 'buy'
  }
}
