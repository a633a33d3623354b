import {text} from '@app/runtime/read/fields'
import {string2bool} from '../core/devices'
import type {Routes} from '../core/routes'
import type {DeviceRef, Id} from '../core/types'
import {payResultType, type ResultType} from './payResultType'

type Params = Partial<Routes['vipStrategyPayResult']>

/** Parsed parameters of the payment result screen. */
export interface PayResultPage {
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
   * Where the plan was sold. Decides whether the screens that follow open above the plan hub or above the camera's
   * screen.
   */
  origin?: 'hub' | 'device' | undefined
  device: Partial<DeviceRef>
  isShare?: boolean | undefined
  enterFrom: string
  strategyId?: Id | undefined
  goods?: object | undefined
  batchBuy: 'true' | 'false'
  isFromPromotion?: 'true' | undefined
  isFromAgentPage: boolean
  lastRnKey?: Id | undefined
  /** Original parameters. The screen below the next one receives them, too. */
  params: object
}

const isOn = (value: unknown) => string2bool(value) === true

function originOf(params: Params): PayResultPage['origin'] {
  if (isOn(params.fromMyServiceDetail)) return 'hub'
  const {isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify} = params
  const flags = [isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify]
  return flags.some(isOn) ? 'device' : undefined
}

/** Returns PayPal's `custom` value as a string. It may arrive as an object if the phone has already parsed it. */
const customOf = (custom: unknown) => text(custom) || (custom ? JSON.stringify(custom) : '')

/** Parses the screen's parameters. Links pass all of them as strings. */
export function readPayResult(params: Params): PayResultPage {
  const {deviceId, channelId, productId, isDeviceShare} = params
  return {
    orderNo: text(params.payOrderNo),
    payAppId: text(params.payAppId).trim(),
    result: text(params.result),
    approval: {payerId: text(params.PayerID), token: text(params.token), custom: customOf(params.custom)},
    originalTransactionId: text(params.originalTransactionId),
    operateNo: text(params.operateNo),
    type: payResultType(params),
    buyType: text(params.buyType),
    origin: originOf(params),
    device: deviceId ? {deviceId, channelId, productId} : {},
    // Some senders turn an unknown value into the string "undefined".
    isShare: ['true', 'false'].includes(String(isDeviceShare)) ? isOn(isDeviceShare) : undefined,
    enterFrom: text(params.enter_from),
    strategyId: params.strategyId || undefined,
    goods: params.goods,
    batchBuy: isOn(params.batchBuy) ? 'true' : 'false',
    isFromPromotion: isOn(params.isFromPromotion) ? 'true' : undefined,
    isFromAgentPage: Number(params.fromAgentFreePage) === 1,
    lastRnKey: params.lastRnKey,
    params,
  }
}
