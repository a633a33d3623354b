import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {string2bool} from '../core/devices'
import {toDeviceRef} from '../core/records/toDeviceRef'
import type {StrategyInfo} from '../core/records/types'
import type {Routes} from '../core/routes'
import type {DeviceRef, Id} from '../core/types'
import type {ResultType} from './getResultType'
import {parsePlanOrOffer} from './parsePlanOrOffer'

export interface ResultParams {
  type?: ResultType | undefined
  /** "buy", "upgrade" or "downgrade", which the `type` "iosModifyDiffLevel" doesn't tell. Empty for a redeemed card. */
  buyType: string
  strategyId?: Id | undefined
  orderNo: string
  /** Old plan if `type` is "iosModifyDiffLevel", otherwise the new one. */
  goods?: (StrategyInfo & {strategyId?: Id}) | undefined
  device: Partial<DeviceRef>
  isShare?: boolean | undefined
  batchBuy: boolean
  isFromPromotion: boolean
  /** Whether the card was redeemed for cameras that the user selected. */
  cardFromUser: boolean
}

/** Parses the parameters of the result screen. Several screens send them, some through links. */
export function parseResultParams(params: Partial<Routes['vipStrategyResult']> = {}): ResultParams {
  const plan = toRecord(params.strategyRouteInfo) ?? {}
  const custom = toRecord(params.customInfo) ?? {}
  const {isShare, ...camera} = toRecord(params.deviceInfo) ?? {}
  return {
    type: (plan.type || undefined) as ResultType | undefined,
    buyType: parseString(plan.buyType),
    strategyId: (plan.strategyId || undefined) as Id | undefined,
    orderNo: parseString(plan.orderNo),
    goods: toRecord(plan.goods) && parsePlanOrOffer(plan.goods),
    device: camera.deviceId ? toDeviceRef(camera) : {},
    isShare: string2bool(isShare),
    batchBuy: string2bool(custom.batchBuy) === true,
    isFromPromotion: string2bool(custom.isFromPromotion) === true,
    cardFromUser: custom.cardFrom === 'cardFromUser',
  }
}
