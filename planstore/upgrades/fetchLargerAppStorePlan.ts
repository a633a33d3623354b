import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {currencyShow} from '../core/goods/currencyShow'
import type {Goods} from '../core/goods/types'
import {toOfferGrade} from '../core/grades/grades'
import {parsePlan} from '../core/records/parsePlan'
import type {StrategyInfo} from '../core/records/types'
import {GetUpgradeGoodList} from '../core/services/goods'
import {getOrderDetail} from '../core/services/orders'
import {fetchPlanDetail} from '../core/services/plans'
import {protectModuleConfig} from '../core/settings/config'
import type {DeviceRef, Id} from '../core/types'
import type {PlanCardData} from './PlanChangeCard'

interface LargerAppStorePlanQuery {
  strategyId?: Id | undefined
  /** Record of the plan, if the previous screen has passed it. */
  strategy?: object | undefined
  /** ID of the plan's order. */
  operateId: string
  deviceList: DeviceRef[]
  /** Number of slots that the cameras take up in a plan, one for each lens. */
  places: number
  /** Upgrade that the screen has shown so far. Undefined on the first load. */
  shown?: LargerAppStorePlan | undefined
}

export interface LargerAppStorePlan {
  current: PlanCardData
  goods: Goods
  operateId: string
}

/**
 * Fetches a plan bought in the App Store, and an upgrade with room for these cameras. Resolves to undefined if a reload
 * finds that the plan has already been upgraded.
 */
export async function fetchLargerAppStorePlan(query: LargerAppStorePlanQuery): Promise<LargerAppStorePlan | undefined> {
  const plan = await fetchPlan(query)
  const {shown} = query
  const wasUpgraded = shown !== undefined && plan.allowDeviceNum >= shown.goods.allowDeviceNumber
  if (wasUpgraded) return undefined

  const operateId = parseString(plan.operateId) || query.operateId
  const [goods, current] = await Promise.all([fetchLargerOffer(plan, query), fetchPlanCardData(plan, operateId)])
  return {goods, current, operateId}
}

async function fetchPlan({strategyId = '', strategy, shown}: LargerAppStorePlanQuery): Promise<StrategyInfo> {
  // The passed record is only good for the first load, as the plan may have changed since.
  const isFirstLoad = shown === undefined
  if (isFirstLoad && isDefined(strategy)) return parsePlan(strategy)
  const {strategyInfo} = await fetchPlanDetail(strategyId)
  return strategyInfo
}

async function fetchLargerOffer(
  {serviceTime, grade}: StrategyInfo,
  {deviceList, places}: LargerAppStorePlanQuery,
): Promise<Goods> {
  const offers = await GetUpgradeGoodList({
    serviceTime,
    grade: toOfferGrade(grade),
    deviceList,
    allowDeviceNumber: places,
    language: protectModuleConfig.lang,
    upgradeType: 'devChannelNum',
  })
  const largeEnoughOffer = offers.find(({allowDeviceNumber}) => allowDeviceNumber >= places)
  if (!largeEnoughOffer) throw new Error('no UpgradeGoods for ios Strategy')
  return largeEnoughOffer
}

/**
 * Fetches the card data of the current plan. The price, and anything missing from the plan record, comes from its
 * order.
 */
async function fetchPlanCardData(plan: StrategyInfo, orderNo: string): Promise<PlanCardData> {
  const {goodList, currency, currencySymbol} = await getOrderDetail({orderNo})
  const [bought] = goodList
  const spec = toRecord(bought?.spec) ?? {}
  return {
    grade: plan.grade || parseString(spec.level) || 'basic',
    serviceTime: plan.serviceTime ?? parseNumber(spec.serviceTime) ?? 0,
    allowDeviceNumber: plan.allowDeviceNum || (parseNumber(spec.channelNum) ?? bought?.allowDeviceNumber ?? 0),
    salePrice: parseNumber(spec.salePrice) ?? bought?.salePrice,
    currency: currencyShow(currency, currencySymbol),
    renewsOn: parseString(plan.endTime),
  }
}
