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

/** Returns the camera fields of requests for offers. */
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
/** Fetches the offers of several charge types, keyed by charge type. */
export const getBatchConsumerGoods = async (query: GoodsQuery & {goodsType: ChargeType[]}) =>
  (await decodeGoods(await askBatch(query))) as Partial<Record<ChargeType, GoodsAnswer>> | null

interface CatalogueQuery {
  goodsType?: ChargeType
  deviceList?: Partial<Device>[]
  promoteFlag?: unknown
  needCountryRights?: boolean
  otherProps?: object
  /** If false, includes offers with too few camera slots for the cameras. */
  needFilterMultiView?: boolean
}

/**
 * Fetches the offers with enough slots for the cameras, together with the server's response. If the response is already
 * `atHand`, no request is sent.
 */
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
  /** Number of cameras that the new plan must cover. */
  allowDeviceNumber?: unknown
  /** Whether only the number of cameras increases, or also the grade and the duration. */
  upgradeType?: 'devChannelNum' | 'levelAndTime'
  goodsType?: ChargeType
  deviceList?: Partial<DeviceRef>[]
  language?: string
}
const askUpgrades = method<UpgradeQuery & {queryFlag: string; appleFlag: string}, {upgradeGoods?: unknown} | null>(
  'vas.goodsInfo.GetUpgradeGoods',
  PostGoods,
)
/** Fetches the offers that a plan can be upgraded to. */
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
/** Fetches the benefits of each grade in the user's country, and the cheapest offers. */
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
/**
 * Parses the cheapest offers, dropping those without a price or currency. The duration that a price is for may be
 * missing.
 */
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
/** Fetches the cheapest offers, sorted by daily price or by total price. */
export async function getCheapGoods(query: CheapQuery = {}) {
  const {isMultiCamera, orderType} = query
  const answer = await askCheapGoods({...query, multiCamera: string2bool(isMultiCamera), ...appleText()})
  const price = orderType === 'dailyPrice' ? 'dailySalePrice' : 'salePrice'
  return readCheapGoods(answer?.cheapList, price).sort((one, other) => Number(one[price]) - Number(other[price]))
}

/** Fetches the differences between the grades of a service. */
export const getGoodsRightsContrast = method<{chargeType: ChargeType}, {list?: unknown} | null>(
  'vas.goodsInfo.GetGoodsRightsContrast',
  PostGoods,
)

interface RetainQuery extends GoodsQuery {
  promoteScene: 'GOODS_RETAIN_POPUP_PROMOTE'
  goodsType: ChargeType
  rightsFlag: true
}
/** Fetches offers for users who are about to leave without buying. */
export const getPromoteGoods = method<RetainQuery, {goodItems?: unknown} | null>(
  'vas.activity.GetGoodsRetainPopupPromote',
  PostGoods,
)
