import {flag, number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {daysOf} from '../../core/goods/durations'
import {records} from '../../core/records/fields'
import {isSharedDevice, readDeviceStatus} from '../../core/records/readDeviceStatus'
import type {StrategyInfo} from '../../core/records/types'

export interface FreePlan {
  strategyType: string
  level: string
  recordSaveDays: number
  streamType: string
  /** Seconds. */
  serviceTime: number
  /** Of the free time alone, before a paid plan follows. */
  onlyFeeStrategyDays: number
  /** A paid plan follows. */
  hasBindGoods: boolean
  bindDeviceNum: number
  allowDeviceNum: number
  bindGoodsData: Record<string, unknown>
  isFreeStrategy?: true
  title?: string
  remaindDays?: number
  [field: string]: unknown
}

/** A camera, a lens or an access point that is bound to a plan. */
export interface BoundRow {
  key: string
  deviceId: string
  channelId?: string
  apId?: string
  productId?: string
  name: string
  status?: unknown
  deviceModelPic?: string
  remainDays: number
  isMultiple: boolean
}

export interface FreeStrategyData {
  devices: BoundRow[]
  strategies: (Partial<StrategyInfo> & {validDesc?: string})[]
  freeStrategy: FreePlan
  deviceModelPic: string
  channelName: string
  /** A free plan waits for the camera. */
  hasFreeStrategy: boolean
  loaded: boolean
  devPaasFlag: boolean
  paasFlag: boolean
  isShare?: boolean
  hasRenew: boolean
  remainDays: number
  strategyStatus: string
  /** The user has bought plans that wait. */
  needCheckUnused: boolean
  switches: Record<string, unknown>[]
  oneKeySet?: unknown
}

export const noFreeStrategyData: FreeStrategyData = {
  devices: [],
  strategies: [],
  freeStrategy: {
    strategyType: 'vipStrategy',
    level: 'basic',
    recordSaveDays: 30,
    streamType: 'main',
    serviceTime: 0,
    onlyFeeStrategyDays: 0,
    hasBindGoods: false,
    bindDeviceNum: 0,
    allowDeviceNum: 1,
    bindGoodsData: {salePrice: 0, id: 0, curSymbol: '', serviceTime: 0},
  },
  deviceModelPic: '',
  channelName: '',
  hasFreeStrategy: false,
  loaded: false,
  devPaasFlag: false,
  paasFlag: true,
  hasRenew: false,
  remainDays: 0,
  strategyStatus: '',
  needCheckUnused: false,
  switches: [],
}

/** What a camera's status says of it and its plans. */
export function ofDevice(answer: unknown, userId: unknown): Partial<FreeStrategyData> {
  const {deviceInfo, strategyList, freeStrategyStatus, strategyStatus, popRemind} = readDeviceStatus(answer)
  return {
    strategies: strategyList.map(plan => ({
      ...plan,
      level: plan.grade.toLowerCase(),
      validDesc: `${plan.startTime ?? ''} - ${plan.endTime ?? ''}`,
    })),
    deviceModelPic: text(deviceInfo.deviceModelPic),
    channelName: text(deviceInfo.deviceName),
    hasFreeStrategy: freeStrategyStatus === 'existNotUsed',
    loaded: true,
    devPaasFlag: deviceInfo.devPaasFlag,
    paasFlag: flag(deviceInfo.paasFlag),
    isShare: isSharedDevice(deviceInfo, userId),
    hasRenew: strategyList.some(({renewFlag}) => renewFlag),
    remainDays: strategyList.reduce((sum, {remaindDays = 0}) => sum + remaindDays, 0),
    strategyStatus,
    needCheckUnused: popRemind,
  }
}

/** A camera's free plan; nothing when the answer names no length. */
export function readFreePlan(answer: unknown, title: string): FreePlan | undefined {
  const plan = recordOf(answer) ?? {}
  const serviceTime = number(plan.serviceTime)
  if (!serviceTime) return undefined
  const hasBindGoods = flag(plan.hasBindGoods)
  const onlyFeeStrategyDays = number(plan.onlyFeeStrategyDays) || daysOf(serviceTime)
  const goods = recordOf(plan.bindGoodsData) ?? {}
  return {
    ...noFreeStrategyData.freeStrategy,
    ...plan,
    serviceTime,
    isFreeStrategy: true,
    title,
    hasBindGoods,
    onlyFeeStrategyDays,
    remaindDays: hasBindGoods ? daysOf(serviceTime) : onlyFeeStrategyDays,
    bindGoodsData: hasBindGoods ? {...goods, ...recordOf(goods.specJson)} : goods,
  }
}

/** One row for each lens or access point of the cameras. */
export function readBoundRows(answer: unknown): BoundRow[] {
  return records(recordOf(answer)?.deviceList).flatMap(device => {
    const isMultiple = device.channelNum !== 1
    const parts = [device.channelList, device.apList].find(Array.isArray)
    return (parts ? records(parts) : device.productId ? [device] : []).map(part => {
      const optional = (name: string) => (part[name] ? {[name]: text(part[name])} : {})
      const deviceId = text(device.deviceId)
      const picture = text(part.deviceModelPic || part.apModelPic)
      return {
        ...optional('channelId'),
        ...optional('apId'),
        ...optional('productId'),
        key: `${deviceId}_${text(part.channelId || part.apId || part.productId)}`,
        deviceId,
        name: isMultiple ? `${text(device.name)}-${text(part.channelName)}` : text(device.name),
        status: part.status,
        ...(picture && {deviceModelPic: picture}),
        remainDays: number(part.expireDesc) || number(part.importDesc) || 0,
        isMultiple,
      }
    })
  })
}
