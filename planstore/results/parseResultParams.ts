import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import dayjs from 'dayjs'
import {string2bool} from '../core/devices'
import {parsePlan} from '../core/records/parsePlan'
import {toDeviceRef} from '../core/records/toDeviceRef'
import type {StrategyInfo} from '../core/records/types'
import type {Routes} from '../core/routes'
import type {DeviceRef, Id} from '../core/types'
import type {ResultType} from './getResultType'

export interface ResultParams {
  type?: ResultType | undefined
  buyType: string
  strategyId?: Id | undefined
  orderNo: string
  /** Offer that was bought, or plan that was changed. */
  goods?: (StrategyInfo & {strategyId?: Id}) | undefined
  device: Partial<DeviceRef>
  isShare?: boolean | undefined
  batchBuy: boolean
  isFromPromotion: boolean
  /** Whether the card was redeemed for cameras that the user selected. */
  cardFromUser: boolean
}

/** Parses a plan, or an offer that is shown in place of a plan. */
export function parsePlanOrOffer(raw: unknown): StrategyInfo {
  const plan = parsePlan(raw)
  const {endTime} = plan
  return {
    ...plan,
    renewFlag: plan.renewFlag && toRecord(raw)?.renewFlag !== 'no',
    ...(typeof endTime === 'number' && {endTime: dayjs(endTime).format('YYYY/MM/DD')}),
  }
}

/** Parses the parameters of the result screen. Several screens send them, some through links. */
export function parseResultParams(params: Partial<Routes['vipStrategyResult']> = {}): ResultParams {
  const route = toRecord(params.strategyRouteInfo) ?? {}
  const custom = toRecord(params.customInfo) ?? {}
  const {isShare, ...camera} = toRecord(params.deviceInfo) ?? {}
  return {
    type: (route.type || undefined) as ResultType | undefined,
    buyType: parseString(route.buyType),
    strategyId: (route.strategyId || undefined) as Id | undefined,
    orderNo: parseString(route.orderNo),
    goods: toRecord(route.goods) && parsePlanOrOffer(route.goods),
    device: camera.deviceId ? toDeviceRef(camera) : {},
    isShare: string2bool(isShare),
    batchBuy: string2bool(custom.batchBuy) === true,
    isFromPromotion: string2bool(custom.isFromPromotion) === true,
    cardFromUser: custom.cardFrom === 'cardFromUser',
  }
}
