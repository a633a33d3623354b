import {isSameId} from '@app/runtime/parse/isSameId'
import {isIos} from '@app/runtime/phone/isAndroid'
import {groupLenses} from '../../core/devices'
import type {NavigationTarget} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {BoundPlan} from '../../core/services/plans'
import type {Device, DeviceRef} from '../../core/types'
import type {PlanDetail} from './usePlanDetail'

/** Camera through which the user came to the plan. Its `deviceId` is undefined if they came from a list of plans. */
type OriginCamera = Partial<DeviceRef> & {
  isShare: boolean
  devPaasFlag: boolean
}

export const getOriginCamera = (
  {bindedDevices}: Pick<BoundPlan, 'bindedDevices'>,
  camera: Partial<DeviceRef> & {isShare?: boolean},
): OriginCamera => ({
  ...pickDeviceRef(camera),
  isShare: Boolean(camera.isShare),
  devPaasFlag: bindedDevices.some(bound => isSameId(bound.deviceId, camera.deviceId) && bound.devPaasFlag),
})

/** Returns the shop for the camera that the user came from, or else the camera selection. */
export const getShopTarget = (originCamera: OriginCamera): NavigationTarget =>
  originCamera.deviceId
    ? {route: 'vipStrategyGoods', params: originCamera}
    : {route: 'vipStrategyBuySelectDevice', params: {fromMyServiceDetail: false}}

/**
 * Returns the screen of a camera, or undefined if the user came from that screen and it's still right below, so that it
 * isn't opened twice. After a purchase, for example, another screen is right below.
 */
export function getCameraTarget(
  camera: Device,
  originCamera: Partial<DeviceRef>,
  deviceIdBelow: string,
): NavigationTarget | undefined {
  const isOrigin =
    isSameId(camera.deviceId, originCamera.deviceId) && isSameId(camera.channelId, originCamera.channelId)
  const isOriginBelow = isSameId(deviceIdBelow, originCamera.deviceId)
  if (isOrigin && isOriginBelow) return undefined
  return {route: 'vipStrategyServiceDetail', params: pickDeviceRef(camera)}
}

/** Returns the screen for changing the plan, set up for its payment method. */
export function getModifyTarget({plan, payType}: PlanDetail, originCamera: OriginCamera): NavigationTarget {
  const isApplePay = payType?.toLowerCase() === 'applepay'
  return {
    route: 'vipStrategyGoodsModify',
    params: {
      ...originCamera,
      strategyId: plan.strategyId,
      orderNo: plan.operateId ?? '',
      deviceList: groupLenses(plan.bindedDevices, 'atFirstLens'),
      isFromStrategyModify: true,
      isApplePay,
      isAndroidPayInIOS: !isApplePay && isIos(),
    },
  }
}
