import {number} from '@app/runtime/read/fields'
import {string2bool} from '../devices'
import {decodeGoods} from '../goods/decodeGoods'
import {readGoods} from '../goods/readGoods'
import {readOffers} from '../goods/readOffers'
import {type RawGoods, toGoods} from '../goods/toGoods'
import type {Goods, GoodsAnswer} from '../goods/types'
import type {GradeRights} from '../models/dataCache'
import {records} from '../records/fields'
import {method, PostGoods} from '../request'
import {protectModuleConfig} from '../settings/config'
import type {Amount, ChargeType, Device, DeviceRef} from '../types'
import {appleText} from './appStoreFields'

/** What the requests for offers say of a camera. */
export const goodsDevice = ({deviceId, channelId, productId, isMultiCamera}: Partial<Device>) => ({
  deviceId,
  channelId,
  productId,
  isMultiCamera,
})

export interface GoodsQuery {
  deviceList?: Partial<Device>[]
  appleFlag?: unknown
  isNewAppleId?: boolean | undefined
  supportApplePromotion?: boolean
  recommendProtocol?: string
  enterFrom?: string
  promoteFlag?: unknown
  [field: string]: unknown
}
export const getConsumerGoodsList = method<GoodsQuery & {goodsType: ChargeType}, GoodsAnswer | null>(
  'vas.goodsInfo.GetConsumerGoods',
  PostGoods,
)
const askBatch = method<GoodsQuery & {goodsType: ChargeType[]}, unknown>(
  'vas.goodsInfo.GetBatchConsumerGoods',
  PostGoods,
)
/** The lists of several charge types, by charge type. */
export const getBatchConsumerGoods = async (query: GoodsQuery & {goodsType: ChargeType[]}) =>
  (await decodeGoods(await askBatch(query))) as Partial<Record<ChargeType, GoodsAnswer>> | null

interface CatalogueQuery {
  goodsType?: ChargeType
  deviceList?: Partial<Device>[]
  promoteFlag?: unknown
  needCountryRights?: boolean
  otherProps?: object
  /** false: also offers that are too small for the cameras. */
  needFilterMultiView?: boolean
}

/** The offers that have room for the cameras, with the server's answer; one that is at hand is not asked for again. */
export async function fetchFormattedGoods(query: CatalogueQuery, atHand?: GoodsAnswer | null) {
  const {goodsType = 'vipStrategy', deviceList = [], promoteFlag, needCountryRights = false, otherProps} = query
  const [first] = deviceList.map(goodsDevice)
  const devices = deviceList.length > 1 ? {deviceList: deviceList.map(goodsDevice)} : {}
  const fields = {goodsType, promoteFlag, isQueryRight: needCountryRights, ...first, ...devices, ...otherProps}
  const answer = atHand ?? (await getConsumerGoodsList({...fields, ...appleText()})) ?? {}
  const {offers, totalChannelNum} = readGoods(answer)
  const places = (count: unknown) => Number(count) || deviceList.length
  const needed = Math.max(places(totalChannelNum), places(answer.multiView))
  const fits = ({allowDeviceNumber: count}: Goods) => !count || count >= needed
  return {answer, goodsList: query.needFilterMultiView === false ? offers : offers.filter(fits)}
}

interface UpgradeQuery {
  serviceTime?: unknown
  grade?: string | undefined
  /** Cameras that the new plan must take. */
  allowDeviceNumber?: unknown
  /** More cameras alone, or also a higher grade and a longer time. */
  upgradeType?: 'devChannelNum' | 'levelAndTime'
  goodsType?: ChargeType
  deviceList?: Partial<DeviceRef>[]
  language?: string
}
const askUpgrades = method<UpgradeQuery & {queryFlag: string; appleFlag: string}, {upgradeGoods?: unknown} | null>(
  'vas.goodsInfo.GetUpgradeGoods',
  PostGoods,
)
/** The offers that a plan can turn into. */
export async function GetUpgradeGoodList(query: UpgradeQuery): Promise<Goods[]> {
  const answer = await askUpgrades({queryFlag: 'overseasByUpgradeType', ...query, ...appleText()})
  return readOffers(answer?.upgradeGoods)
}

interface RightsQuery {
  cheapType?: 'all'
  chargeType?: ChargeType
  appleFlag?: unknown
}
const askCountryRights = method<RightsQuery, {rightsList?: unknown; cheapList?: unknown} | null>(
  'vas.goodsInfo.GetCountryRights',
  PostGoods,
)
/** What each grade gives in the user's country, and its cheapest offers. */
export async function getCountryRights(query: RightsQuery = {}) {
  const {chargeType} = protectModuleConfig
  const {rightsList, cheapList, ...rest} = (await askCountryRights({chargeType, ...appleText(), ...query})) ?? {}
  return {
    ...rest,
    rightsList: records(rightsList).map((rights): GradeRights => ({...rights, level: rights.grade as string})),
    cheapList: readCheapGoods(cheapList, 'salePrice'),
  }
}

export type CheapGoods = Goods & {dailySalePrice?: Amount; [field: string]: unknown}
/** They tell a price and its currency, and not always what it is for. */
const readCheapGoods = (list: unknown, price: 'salePrice' | 'dailySalePrice'): CheapGoods[] =>
  records(list)
    .map(raw => toGoods(raw as RawGoods) as CheapGoods)
    .filter(goods => goods.currency !== '' && (number(goods[price]) ?? -1) >= 0)

interface CheapQuery extends Partial<Device> {
  specKey?: 'level' | 'serviceTime'
  orderType?: 'dailyPrice' | 'salePrice'
  deviceList?: Partial<Device>[]
}
const askCheapGoods = method<CheapQuery & {multiCamera?: boolean | undefined}, {cheapList?: unknown} | null>(
  'vas.goodsInfo.GetCheapGoods',
  PostGoods,
)
/** The cheapest offers, the cheapest first: by day, or by what is paid at once. */
export async function getCheapGoods(query: CheapQuery = {}) {
  const {isMultiCamera, orderType} = query
  const answer = await askCheapGoods({...query, multiCamera: string2bool(isMultiCamera), ...appleText()})
  const price = orderType === 'dailyPrice' ? 'dailySalePrice' : 'salePrice'
  return readCheapGoods(answer?.cheapList, price).sort((one, other) => Number(one[price]) - Number(other[price]))
}

/** What sets the grades of a service apart. */
export const getGoodsRightsContrast = method<{chargeType: ChargeType}, {list?: unknown} | null>(
  'vas.goodsInfo.GetGoodsRightsContrast',
  PostGoods,
)

interface RetainQuery extends GoodsQuery {
  promoteScene: 'GOODS_RETAIN_POPUP_PROMOTE'
  goodsType: ChargeType
  rightsFlag: true
}
/** Offers for whoever leaves without buying. */
export const getPromoteGoods = method<RetainQuery, {goodItems?: unknown} | null>(
  'vas.activity.GetGoodsRetainPopupPromote',
  PostGoods,
)
