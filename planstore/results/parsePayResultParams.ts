import {parseString} from '@app/runtime/parse/fields'
import {string2bool} from '../core/devices'
import {pickDeviceRef} from '../core/pickDeviceRef'
import type {Routes} from '../core/routes'
import type {DeviceRef, Id} from '../core/types'
import {getResultType, type ResultType} from './getResultType'

type Params = Partial<Routes['vipStrategyPayResult']>

/** Parsed parameters of the payment result screen. */
export interface PayResultScreenParams {
  orderNo: string
  payAppId: string
  /** Result reported by the card payment's web page. */
  result: string
  /** PayPal's approval. */
  approval: {payerId: string; token: string; custom: string}
  originalTransactionId: string
  /** Order number of the plan that is being changed. */
  operateNo: string
  type: ResultType
  buyType: string
  /**
   * Screen to which the user returns from the next one: the plan hub, or the camera's screen after upgrades and other
   * changes of its plan. Undefined after a purchase in the shop, whose screens stay open.
   */
  origin?: 'hub' | 'device' | undefined
  device: Partial<DeviceRef>
  isShare?: boolean | undefined
  enterFrom: string
  strategyId?: Id | undefined
  goods?: object | undefined
  /** Whether the plan was bought for several selected cameras. */
  batchBuy: boolean
  isFromPromotion: boolean
  isFromAgentPage: boolean
  lastRnKey?: Id | undefined
  /** Original parameters. The screen below the next one receives them, too. */
  params: object
}

const isOn = (value: unknown) => string2bool(value) === true

function getOrigin(params: Params): PayResultScreenParams['origin'] {
  if (isOn(params.fromMyServiceDetail)) return 'hub'
  const {isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify} = params
  const flags = [isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify]
  return flags.some(isOn) ? 'device' : undefined
}

/** Returns PayPal's `custom` value as a string. It may arrive as an object if the phone has already parsed it. */
function stringifyCustom(custom: unknown): string {
  const text = parseString(custom)
  if (text || !custom) return text
  return JSON.stringify(custom)
}

/** Parses the screen's parameters. Links pass all of them as strings. */
export function parsePayResultParams(params: Params): PayResultScreenParams {
  const {isDeviceShare} = params
  return {
    orderNo: parseString(params.payOrderNo),
    payAppId: parseString(params.payAppId).trim(),
    result: parseString(params.result),
    approval: {
      payerId: parseString(params.PayerID),
      token: parseString(params.token),
      custom: stringifyCustom(params.custom),
    },
    originalTransactionId: parseString(params.originalTransactionId),
    operateNo: parseString(params.operateNo),
    type: getResultType(params),
    buyType: parseString(params.buyType),
    origin: getOrigin(params),
    device: params.deviceId ? pickDeviceRef(params) : {},
    // Some senders turn an unknown value into the string "undefined", so accept only "true" and "false".
    isShare: ['true', 'false'].includes(String(isDeviceShare)) ? isOn(isDeviceShare) : undefined,
    enterFrom: parseString(params.enter_from),
    strategyId: params.strategyId || undefined,
    goods: params.goods,
    batchBuy: isOn(params.batchBuy),
    isFromPromotion: isOn(params.isFromPromotion),
    isFromAgentPage: Number(params.fromAgentFreePage) === 1,
    lastRnKey: params.lastRnKey,
    params,
  }
}
