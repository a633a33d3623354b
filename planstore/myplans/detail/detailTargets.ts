import {isIos} from '@app/runtime/phone/isAndroid'
import {sameId} from '@app/runtime/read/sameId'
import {groupLenses} from '../../core/devices'
import type {Target} from '../../core/go'
import type {BoundPlan} from '../../core/services/plans'
import type {Device, DeviceRef} from '../../core/types'
import type {ShownPlan} from './usePlanDetail'

/** The camera through which the user has come to a plan; without its id for who has come from a list of plans. */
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

/** Whoever has come from a camera buys for that one; others choose cameras first. */
export const shopTarget = (from: From): Target =>
  from.deviceId
    ? {route: 'vipStrategyGoods', params: from}
    : {route: 'vipStrategyBuySelectDevice', params: {fromMyServiceDetail: false}}

/** The page of one of the plan's cameras; nothing for the one that the user has come from, whose page lies below. */
export const cameraTarget = ({deviceId, channelId, productId}: Device, from: From): Target | undefined =>
  sameId(deviceId, from.deviceId) && sameId(channelId, from.channelId)
    ? undefined
    : {route: 'vipStrategyServiceDetail', params: {deviceId, channelId, productId}}

/** The page that changes the plan, in the way in which it is paid. */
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
