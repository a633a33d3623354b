import {text} from '@app/runtime/read/fields'
import {protectModuleConfig} from '../../core/config'
import {camerasOf, hasRoom} from '../../core/devices'
import {gradeRank} from '../../core/goods/grades'
import {noteGoodsError} from '../../core/goods/noteGoodsError'
import {fillPages} from '../../core/lists/fillPages'
import {records} from '../../core/records/fields'
import {readPlan} from '../../core/records/readPlan'
import type {StrategyInfo} from '../../core/records/types'
import {GetUpgradeGoodList} from '../../core/services/goods'
import {getUserStrategyPageListFilter} from '../../core/services/plans'
import type {ChargeType, Device, DeviceRef, Id} from '../../core/types'

export interface UpgradeCheck {
  needUpgrade: boolean
  /** A running plan that has room already. */
  strategyId?: Id | undefined
  /** What the page for more cameras takes. */
  upgradeInfo?: {
    strategyId?: Id | undefined
    strategy: Pick<StrategyInfo, 'serviceTime' | 'grade' | 'operateId' | 'endTime'>
    operateId?: string | undefined
    deviceList: DeviceRef[]
    [field: string]: unknown
  }
}

interface Question {
  /** Cameras that need a place. */
  deviceList?: Partial<Device>[]
  /** Only plans of this grade. */
  level?: string | undefined
  chargeType?: ChargeType
  /** Goes along to the page for more cameras. */
  extendJumpProps?: object
}

const A_PAGE = 20
const capitalized = (grade = '') => grade.charAt(0).toUpperCase() + grade.slice(1)

/** The user's running plans that renew through the App Store, the highest grade first. */
async function applePlans(level: string | undefined, chargeType: ChargeType): Promise<StrategyInfo[]> {
  const filter = {
    grade: capitalized(level),
    strategyStatus: 'using',
    strategyType: 'renew',
    payType: 'ApplePay',
    needBindDeviceList: true,
    limit: A_PAGE,
    pageSize: A_PAGE,
  } as const
  const {items} = await fillPages(
    async page => {
      const answer = await getUserStrategyPageListFilter({...filter, offset: page, pageNo: page + 1}, chargeType)
      return {items: records(answer.items).map(readPlan), hasNext: answer.hasNext === true}
    },
    {most: 20},
  )
  return items.sort((one, other) => gradeRank(other.grade) - gradeRank(one.grade))
}

/** Nobody can subscribe twice in the App Store: whether a running plan has room for these cameras, or can get it. */
export async function checkUpgradeForIOS(question: Question): Promise<UpgradeCheck> {
  const {deviceList = [], level, chargeType = protectModuleConfig.chargeType, extendJumpProps} = question
  if (!protectModuleConfig.appleFlag) return {needUpgrade: false}
  try {
    const plans = await applePlans(level, chargeType)
    const roomy = plans.find(plan => hasRoom(plan, camerasOf(deviceList)))
    if (roomy) return {needUpgrade: false, strategyId: roomy.id}
    const [plan] = plans
    if (!plan) return {needUpgrade: false}

    const bound = records(plan.bindDeviceList).map(({deviceCode, deviceId, channelId, productId}) => ({
      deviceId: text(deviceCode || deviceId),
      channelId: text(channelId),
      productId: text(productId),
    }))
    const cameras = [...bound, ...deviceList] as DeviceRef[]
    const {id: strategyId, serviceTime, grade, operateId, endTime} = plan
    const goods = await GetUpgradeGoodList({
      serviceTime,
      grade: capitalized(grade),
      goodsType: chargeType,
      deviceList: cameras,
      allowDeviceNumber: cameras.length,
      language: protectModuleConfig.lang,
      upgradeType: 'devChannelNum',
    })
    if (!goods.some(({allowDeviceNumber}) => allowDeviceNumber > plan.allowDeviceNum)) return {needUpgrade: false}
    const strategy = {serviceTime, grade, operateId, endTime}
    return {needUpgrade: true, upgradeInfo: {strategyId, strategy, operateId, deviceList: cameras, ...extendJumpProps}}
  } catch (failure) {
    noteGoodsError('Failed to fetch upgrade product info', 'checkUpgradeForIOS', failure)
    return {needUpgrade: false}
  }
}
