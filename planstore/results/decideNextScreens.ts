import {getGuideRoute} from '../common/planChange/agentGuide'
import {getBaseRoute, type RouteEntry} from '../common/planChange/payNavigation'
import type {LaunchFields} from '../core/containers'
import {bool2string} from '../core/devices'
import {isAddDeviceFreeTrialActivate} from '../core/entryPoints'
import type {Id} from '../core/types'
import type {DueGuides} from './fetchNextGuide'
import {isPlanChange} from './getResultType'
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
  const wasBoughtWhileAddingCamera = isAddDeviceFreeTrialActivate({...launch, enter_from: payment.enterFrom})
  const {guide} = plan
  if (guide) {
    const next = getGuideRoute({...guide, pageType: type === 'free' ? 'free' : 'purchase'}, launch)
    const cameraParams = {...params, isNeedShapeDetectionModal: guide.needShapeDetectionGuide}
    const cameraRoute = getBaseRoute({device: guide.camera, params: cameraParams, rnKey})
    return {next, below: wasBoughtWhileAddingCamera ? [] : [cameraRoute]}
  }

  const next = getResultRoute(payment, plan)
  const isFromShop = origin === undefined
  if (isFromShop) {
    // Only here, the container's entry point decides what stays below. Everywhere else, the payment's does.
    const wasOpenedWhileAddingCamera = isAddDeviceFreeTrialActivate(launch)
    return {next, below: wasOpenedWhileAddingCamera ? [] : undefined}
  }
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
