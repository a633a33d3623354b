import {isIos} from '@app/runtime/phone/isAndroid'
import {sameId} from '@app/runtime/read/sameId'
import {groupLenses} from '../../core/devices'
import type {Target} from '../../core/go'
import type {BoundPlan} from '../../core/services/plans'
import type {Device, DeviceRef} from '../../core/types'
import type {ShownPlan} from './usePlanDetail'

/** Camera through which the user came to the plan. Its `deviceId` is undefined if they came from a list of plans. */
type From = ReturnType<typeof cameFrom>

export const cameFrom = (
  {bindedDevices}: Pick<BoundPlan, 'bindedDevices'>,
  {deviceId, channelId, productId, isShare}: Partial<DeviceRef> & {isShare?: boolean},
) => ({
  deviceId,
  channelId,
  productId,
  isShare: Boolean(isShare),
  devPaasFlag: bindedDevices.some(bound => sameId(bound.deviceId, deviceId) && bound.devPaasFlag),
})

/** Returns the shop for the camera that the user came from, or else the camera selection. */
export const shopTarget = (from: From): Target =>
  from.deviceId
    ? {route: 'vipStrategyGoods', params: from}
    : {route: 'vipStrategyBuySelectDevice', params: {fromMyServiceDetail: false}}

/** Returns a camera's screen, or undefined if the user came from that screen, because it's right below. */
export const cameraTarget = ({deviceId, channelId, productId}: Device, from: From): Target | undefined =>
  sameId(deviceId, from.deviceId) && sameId(channelId, from.channelId)
    ? undefined
    : {route: 'vipStrategyServiceDetail', params: {deviceId, channelId, productId}}

/** Returns the screen for changing the plan, set up for its payment method. */
export function changeTarget({plan, payType}: ShownPlan, from: From): Target {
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
