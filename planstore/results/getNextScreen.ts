import {getGuideRoute} from '../common/planChange/agentGuide'
import type {RouteEntry} from '../common/planChange/payNavigation'
import type {LaunchFields} from '../core/containers'
import type {DeviceRef, Id} from '../core/types'
import type {ResultType} from './getResultType'
import type {PayResultScreenParams} from './parsePayResultParams'

/** Confirmed purchase, with everything that decides which screen comes next. */
export interface ConfirmedPurchase {
  page: PayResultScreenParams
  type: ResultType
  strategyId: Id
  /** Whether the order was paid with the remaining value of the old plan. */
  isPaidByResidualValue: boolean
  /** Set if the setup guide is due, with the camera that it's for. */
  guide?: {device: Partial<DeviceRef>; needShapeDetectionGuide: boolean} | undefined
  /** How the container of the payment result was opened. */
  launch: LaunchFields
  /** Whether the plan was bought while adding a camera. `launchAddsDevice` goes by `launch` alone. */
  addsDevice: boolean
  launchAddsDevice: boolean
}

/** Whether the agent's setup guide may be due. After a plan change, the agent is already set up. */
export const shouldCheckGuide = (type: ResultType, isPaidByResidualValue: boolean): boolean =>
  !['upgrade', 'downgrade', 'iosModifyDiffLevel'].includes(type) && !(type === 'free' && isPaidByResidualValue)

/** Returns the screen that follows a payment. */
export function getNextScreen(paid: ConfirmedPurchase): RouteEntry {
  const {page, type, strategyId, isPaidByResidualValue, guide, launch} = paid
  const {device, isShare, orderNo} = page
  if (guide)
    return getGuideRoute(
      {
        camera: guide.device,
        pageType: type === 'free' ? 'free' : 'purchase',
        needShapeDetectionGuide: guide.needShapeDetectionGuide,
      },
      launch,
    )
  if (type === 'free' && !isPaidByResidualValue)
    return {
      name: 'vipStrategyFreeStrategyResult',
      params: {...device, orderNo, strategyId, isNormal: false, isShare},
    }
  const resultType = type === 'upgrade' || type === 'downgrade' || type === 'iosModifyDiffLevel' ? type : 'pay'
  const buyType = {pay: 'buy', upgrade: 'upgrade', downgrade: 'downgrade', iosModifyDiffLevel: page.buyType}[resultType]
  const {isFromPromotion, batchBuy, goods} = page
  return {
    name: 'vipStrategyResult',
    params: {
      deviceInfo: {...device, isShare},
      ...(resultType !== 'upgrade' && {customInfo: {isFromPromotion, batchBuy}}),
      strategyRouteInfo: {strategyId, orderNo, type: resultType, buyType, goods},
    },
  }
}

/**
 * Returns what goes below the next screen in the container where the payment began. `asIs` keeps that container's
 * screens.
 */
export function getScreenBelow({
  page,
  guide,
  addsDevice,
  launchAddsDevice,
}: ConfirmedPurchase): 'asIs' | 'nothing' | 'hub' | 'device' {
  const {origin, device} = page
  if (!guide && !origin) return launchAddsDevice ? 'nothing' : 'asIs'
  if (addsDevice) return 'nothing'
  if (!guide && origin === 'hub') return 'hub'
  return device.deviceId || guide?.device.deviceId ? 'device' : 'hub'
}
