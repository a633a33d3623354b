import {text} from '@app/runtime/read/fields'
import {string2bool} from '../core/devices'
import type {Routes} from '../core/routes'
import type {DeviceRef, Id} from '../core/types'
import {payResultType, type ResultType} from './payResultType'

type Params = Partial<Routes['vipStrategyPayResult']>

/** A payment that has come back to the app. */
export interface PayResultPage {
  orderNo: string
  payAppId: string
  /** What a card payment's page says of it. */
  result: string
  /** PayPal's approval. */
  approval: {payerId: string; token: string; custom: string}
  originalTransactionId: string
  /** The order of the plan that is being changed. */
  operateNo: string
  type: ResultType
  buyType: string
  /** The page that sold the plan: its container's next screens lie on the plan hub, or on the camera's page. */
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
  /** As they came: what lies beneath the next screen gets them, too. */
  params: object
}

const isOn = (value: unknown) => string2bool(value) === true

function originOf(params: Params): PayResultPage['origin'] {
  if (isOn(params.fromMyServiceDetail)) return 'hub'
  const {isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify} = params
  const flags = [isFromUpgradePage, isFromUpgradeForIOSUpgrade, isFromFreePromotion, isFromModify]
  return flags.some(isOn) ? 'device' : undefined
}

/** PayPal's own word for the order, which may be a record that a phone has unpacked on the way. */
const customOf = (custom: unknown) => text(custom) || (custom ? JSON.stringify(custom) : '')

/** Links carry everything as text. */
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
    // Whoever did not know it may have sent the word for that.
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
