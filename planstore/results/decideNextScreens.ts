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
  const {guide} = plan
  const pageType = payment.type === 'free' ? 'free' : 'purchase'
  const next = guide ? getGuideRoute({...guide, pageType}, launch) : getResultRoute(payment, plan)
  const base = getBase(payment, guide)
  // After a purchase in the shop, the container's entry point counts instead of the payment's.
  const enter_from = base ? payment.enterFrom : launch.enter_from
  const isAddingCamera = isAddDeviceFreeTrialActivate({...launch, enter_from})
  return {next, below: isAddingCamera ? [] : base && [base]}
}

/** Returns the camera's screen or the plan hub. Undefined after a purchase in the shop, whose screens stay open. */
function getBase(
  {origin, device, params, lastRnKey: rnKey}: PayResultScreenParams,
  guide: PurchasedPlan['guide'],
): RouteEntry | undefined {
  if (guide) {
    const cameraParams = {...params, isNeedShapeDetectionModal: guide.needShapeDetectionGuide}
    return getBaseRoute({device: guide.camera, params: cameraParams, rnKey})
  }
  if (!origin) return undefined
  return origin === 'hub' ? getBaseRoute({params, rnKey}) : getBaseRoute({device, params, rnKey})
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
