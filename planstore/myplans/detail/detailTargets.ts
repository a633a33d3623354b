import {isSameId} from '@app/runtime/parse/isSameId'
import {isIos} from '@app/runtime/phone/isAndroid'
import {groupLenses} from '../../core/devices'
import type {NavigationTarget} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {BoundPlan} from '../../core/services/plans'
import type {Device, DeviceRef} from '../../core/types'
import type {PlanDetailData} from './usePlanDetail'

/** Camera through which the user came to the plan. Its `deviceId` is undefined if they came from a list of plans. */
type OriginCamera = ReturnType<typeof getOriginCamera>

export const getOriginCamera = (
  {bindedDevices}: Pick<BoundPlan, 'bindedDevices'>,
  camera: Partial<DeviceRef> & {isShare?: boolean},
) => ({
  ...pickDeviceRef(camera),
  isShare: Boolean(camera.isShare),
  devPaasFlag: bindedDevices.some(bound => isSameId(bound.deviceId, camera.deviceId) && bound.devPaasFlag),
})

/** Returns the shop for the camera that the user came from, or else the camera selection. */
export const getShopTarget = (from: OriginCamera): NavigationTarget =>
  from.deviceId
    ? {route: 'vipStrategyGoods', params: from}
    : {route: 'vipStrategyBuySelectDevice', params: {fromMyServiceDetail: false}}

/** Returns the screen of a camera, or undefined if the user came from that screen, so that it isn't opened twice. */
export const getCameraTarget = (camera: Device, from: OriginCamera): NavigationTarget | undefined =>
  isSameId(camera.deviceId, from.deviceId) && isSameId(camera.channelId, from.channelId)
    ? undefined
    : {route: 'vipStrategyServiceDetail', params: pickDeviceRef(camera)}

/** Returns the screen for changing the plan, set up for its payment method. */
export function getModifyTarget({plan, payType}: PlanDetailData, from: OriginCamera): NavigationTarget {
  const isApplePay = payType?.toLowerCase() === 'applepay'
  const change = {
    strategyId: plan.strategyId,
    orderNo: plan.operateId ?? '',
    deviceList: groupLenses(plan.bindedDevices, 'inPlace'),
    isFromStrategyModify: true,
    isApplePay,
    isAndroidPayInIOS: !isApplePay && isIos(),
  }
  return {route: 'vipStrategyGoodsModify', params: {...from, ...change}}
}
