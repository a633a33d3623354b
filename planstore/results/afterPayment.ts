import type {RouteEntry} from '../common/afterChange/payNavigation'
import type {DeviceRef, Id} from '../core/types'
import type {ResultType} from './payResultType'
import type {PayResultPage} from './readPayResult'

/** A confirmed purchase, once the plan, the order's remark and the guide's answer are known. */
export interface Paid {
  page: PayResultPage
  type: ResultType
  strategyId: Id
  /** The rest of the old plan paid for the order. */
  settledByResidual: boolean
  /** The guide is due, for this camera. */
  guide?: {device: Partial<DeviceRef>; needShapeDetectionGuide: boolean} | undefined
  /** The page's entry point belongs to the adding of a camera; so does the launch's; or to the agent's part of it. */
  addsDevice: boolean
  launchAddsDevice: boolean
  launchAddsDeviceByAgent: boolean
}

/** Whoever changes a plan has set the agent up already. */
export const mayNeedGuide = (type: ResultType, settledByResidual: boolean): boolean =>
  !['upgrade', 'downgrade', 'iosModifyDiffLevel'].includes(type) && !(type === 'free' && settledByResidual)

/** What the user sees next. */
export function nextScreen(paid: Paid): RouteEntry {
  const {page, type, strategyId, settledByResidual, guide} = paid
  const {device, isShare, orderNo} = page
  if (guide)
    return {
      name: 'AIAgentSettingGuide',
      params: {
        ...guide.device,
        pageType: type === 'free' ? 'free' : 'purchase',
        needAiAgentGuide: !paid.launchAddsDeviceByAgent,
        needShapeDetectionGuide: guide.needShapeDetectionGuide,
      },
    }
  if (type === 'free' && !settledByResidual)
    return {
      name: 'vipStrategyFreeStrategyResult',
      params: {...device, orderNo, strategyId, isNormal: false, isShare},
    }
  const shown = type === 'upgrade' || type === 'downgrade' || type === 'iosModifyDiffLevel' ? type : 'pay'
  const buyType = {pay: 'buy', upgrade: 'upgrade', downgrade: 'downgrade', iosModifyDiffLevel: page.buyType}[shown]
  const {isFromPromotion, batchBuy, goods} = page
  return {
    name: 'vipStrategyResult',
    params: {
      deviceInfo: {...device, isShare},
      ...(shown !== 'upgrade' && {customInfo: {isFromPromotion, batchBuy}}),
      strategyRouteInfo: {strategyId, orderNo, type: shown, buyType, goods},
    },
  }
}

/** What lies under that in the container where the payment began. 'asIs': its screens stay. */
export function beneath({page, guide, addsDevice, launchAddsDevice}: Paid): 'asIs' | 'nothing' | 'hub' | 'device' {
  const {origin, device} = page
  if (!guide && !origin) return launchAddsDevice ? 'nothing' : 'asIs'
  if (addsDevice) return 'nothing'
  if (!guide && origin === 'hub') return 'hub'
  return device.deviceId || guide?.device.deviceId ? 'device' : 'hub'
}
