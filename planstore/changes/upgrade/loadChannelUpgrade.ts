import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {protectModuleConfig} from '../../core/config'
import {currencyShow} from '../../core/goods/currencyShow'
import type {Goods} from '../../core/goods/types'
import {readPlan} from '../../core/records/readPlan'
import {GetUpgradeGoodList} from '../../core/services/goods'
import {getOrderDetail} from '../../core/services/orders'
import {getStrategyDeviceList} from '../../core/services/plans'
import type {DeviceRef, Id} from '../../core/types'
import type {ChangedPlan} from './ChangeCard'

interface Question {
  strategyId?: Id | undefined
  /** The plan, where the opener knows it. */
  strategy?: object | undefined
  /** The order that bought it. */
  operateId: string
  deviceList: DeviceRef[]
}

const capitalized = (grade: string) => grade.charAt(0).toUpperCase() + grade.slice(1)

/** A plan of the App Store, and what it turns into when it is to hold these cameras. */
export async function loadChannelUpgrade(question: Question): Promise<{current: ChangedPlan; goods: Goods}> {
  const [goods, current] = await Promise.all([roomierOffer(question), planInUse(question)])
  return {goods, current}
}

async function planOf({strategy, strategyId = ''}: Question) {
  return readPlan(strategy ?? recordOf(await getStrategyDeviceList({id: strategyId}))?.strategyInfo)
}

async function roomierOffer(question: Question): Promise<Goods> {
  const {deviceList} = question
  const {serviceTime, grade} = await planOf(question)
  const [first] = await GetUpgradeGoodList({
    serviceTime,
    grade: capitalized(grade),
    deviceList,
    allowDeviceNumber: deviceList.length,
    language: protectModuleConfig.lang,
    upgradeType: 'devChannelNum',
  })
  if (!first) throw new Error('no UpgradeGoods for ios Strategy')
  return first
}

/** The order knows the price and the cameras. */
async function planInUse(question: Question): Promise<ChangedPlan> {
  const plan = await planOf(question)
  const {goodList, currency, currencySymbol} = await getOrderDetail({orderNo: question.operateId})
  const [bought] = goodList
  const spec = recordOf((bought as {spec?: unknown} | undefined)?.spec) ?? {}
  return {
    grade: plan.grade || text(spec.level) || 'basic',
    serviceTime: plan.serviceTime ?? number(spec.serviceTime) ?? 0,
    cameras: number(spec.channelNum) ?? bought?.allowDeviceNumber ?? plan.allowDeviceNum,
    salePrice: bought?.salePrice,
    currency: currencyShow(currency, currencySymbol),
    renewsOn: text(plan.endTime),
  }
}
