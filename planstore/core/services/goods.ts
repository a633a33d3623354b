import {parseNumber} from '@app/runtime/parse/fields'
import {string2bool} from '../devices'
import {decodeGoods} from '../goods/decodeGoods'
import {parseGoodsList} from '../goods/parseGoodsList'
import {parseOffers} from '../goods/parseOffers'
import {type RawGoods, toGoods} from '../goods/toGoods'
import type {Goods, GoodsResponse} from '../goods/types'
import {parseRecords} from '../records/fields'
import {parseGradeBenefits} from '../records/parseBenefits'
import {method, PostGoods} from '../request'
import {protectModuleConfig} from '../settings/config'
import type {Amount, ChargeType, Device, DeviceRef} from '../types'
import {getStringAppleFlag} from './appStoreFields'

/** Picks the camera fields that requests for offers contain. */
export const pickDeviceFields = ({deviceId, channelId, productId, isMultiCamera}: Partial<Device>) => ({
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
export const getConsumerGoodsList = method<GoodsQuery & {goodsType: ChargeType}, GoodsResponse | null>(
  'vas.goodsInfo.GetConsumerGoods',
  PostGoods,
)
const fetchRawBatchGoods = method<GoodsQuery & {goodsType: ChargeType[]}, unknown>(
  'vas.goodsInfo.GetBatchConsumerGoods',
  PostGoods,
)
/** Fetches the offers of several charge types, keyed by charge type. */
export async function getBatchConsumerGoods(query: GoodsQuery & {goodsType: ChargeType[]}) {
  const response = await fetchRawBatchGoods(query)
  const offersByType = await decodeGoods(response)
  return offersByType as Partial<Record<ChargeType, GoodsResponse>> | null
}

interface CatalogQuery {
  goodsType?: ChargeType
  deviceList?: Partial<Device>[]
  promoteFlag?: unknown
  /** Whether to request the benefits of each grade, too. */
  needCountryRights?: boolean
  /** Other fields of the request. They replace those built from the fields above. */
  otherProps?: object
  /** If false, also returns offers with too few camera slots. */
  needFilterMultiView?: boolean
}

/**
 * Fetches the offers with enough camera slots, together with the server's response. Pass a response that was already
 * fetched to save the request.
 */
export async function fetchFormattedGoods(query: CatalogQuery, knownResponse?: GoodsResponse | null) {
  const answer = knownResponse ?? (await getConsumerGoodsList(buildCatalogRequest(query))) ?? {}
  const {offers, totalChannelNum} = parseGoodsList(answer)
  if (query.needFilterMultiView === false) return {answer, goodsList: offers}
  // Without a number from the server, each camera takes one slot.
  const cameraCount = query.deviceList?.length ?? 0
  const neededSlots = Math.max(totalChannelNum || cameraCount, Number(answer.multiView) || cameraCount)
  const hasEnoughSlots = ({allowDeviceNumber}: Goods) => !allowDeviceNumber || allowDeviceNumber >= neededSlots
  return {answer, goodsList: offers.filter(hasEnoughSlots)}
}

/**
 * Builds the request for offers. The first camera is sent as fields of the request, and several cameras are also sent
 * as a list.
 */
function buildCatalogRequest({
  goodsType = 'vipStrategy',
  deviceList = [],
  promoteFlag,
  needCountryRights = false,
  otherProps,
}: CatalogQuery) {
  const cameras = deviceList.map(pickDeviceFields)
  return {
    goodsType,
    promoteFlag,
    isQueryRight: needCountryRights,
    ...cameras[0],
    deviceList: cameras.length > 1 ? cameras : undefined,
    ...otherProps,
    ...getStringAppleFlag(),
  }
}

interface UpgradeQuery {
  serviceTime?: unknown
  grade?: string | undefined
  /** Number of cameras that the current plan covers. For "devChannelNum", the number that the new plan must cover. */
  allowDeviceNumber?: unknown
  /** "devChannelNum" returns plans for more cameras, "levelAndTime" also higher grades or longer durations. */
  upgradeType?: 'devChannelNum' | 'levelAndTime'
  goodsType?: ChargeType
  deviceList?: Partial<DeviceRef>[]
  language?: string
}
const fetchRawUpgrades = method<UpgradeQuery & {queryFlag: string; appleFlag: string}, {upgradeGoods?: unknown} | null>(
  'vas.goodsInfo.GetUpgradeGoods',
  PostGoods,
)
/** Fetches the offers that a plan can be upgraded to. */
export async function GetUpgradeGoodList(query: UpgradeQuery): Promise<Goods[]> {
  const answer = await fetchRawUpgrades({queryFlag: 'overseasByUpgradeType', ...query, ...getStringAppleFlag()})
  return parseOffers(answer?.upgradeGoods)
}

interface RightsQuery {
  cheapType?: 'all'
  chargeType?: ChargeType
  appleFlag?: unknown
}
const fetchRawCountryRights = method<RightsQuery, {rightsList?: unknown; cheapList?: unknown} | null>(
  'vas.goodsInfo.GetCountryRights',
  PostGoods,
)
/** Fetches the benefits of each grade in the user's country, and the cheapest offers. */
export async function getCountryRights(query: RightsQuery = {}) {
  const {chargeType} = protectModuleConfig
  const response = await fetchRawCountryRights({chargeType, ...getStringAppleFlag(), ...query})
  const {rightsList, cheapList, ...rest} = response ?? {}
  return {
    ...rest,
    rightsList: parseGradeBenefits(rightsList),
    cheapList: parseCheapestOffers(cheapList, 'salePrice'),
  }
}

export type CheapestOffer = Goods & {dailySalePrice?: Amount; [field: string]: unknown}
/** Parses the cheapest offers, which may lack an ID or a duration. Drops those without a currency or a valid price. */
function parseCheapestOffers(list: unknown, priceField: 'salePrice' | 'dailySalePrice'): CheapestOffer[] {
  const offers = parseRecords(list).map(raw => toGoods(raw as RawGoods) as CheapestOffer)
  return offers.filter(offer => {
    const price = parseNumber(offer[priceField])
    return offer.currency !== '' && price !== undefined && price >= 0
  })
}

interface CheapQuery extends Partial<Device> {
  specKey?: 'level' | 'serviceTime'
  orderType?: 'dailyPrice' | 'salePrice'
  deviceList?: Partial<Device>[]
}
const fetchRawCheapGoods = method<CheapQuery & {multiCamera?: boolean | undefined}, {cheapList?: unknown} | null>(
  'vas.goodsInfo.GetCheapGoods',
  PostGoods,
)
/** Fetches the cheapest offers, sorted by daily price or by total price. */
export async function getCheapGoods(query: CheapQuery = {}) {
  const {isMultiCamera, orderType} = query
  const answer = await fetchRawCheapGoods({...query, multiCamera: string2bool(isMultiCamera), ...getStringAppleFlag()})
  const priceField = orderType === 'dailyPrice' ? 'dailySalePrice' : 'salePrice'
  const offers = parseCheapestOffers(answer?.cheapList, priceField)
  return offers.sort((one, other) => Number(one[priceField]) - Number(other[priceField]))
}

/** Fetches the differences between the grades of a service. */
export const getGoodsRightsContrast = method<{chargeType: ChargeType}, {list?: unknown} | null>(
  'vas.goodsInfo.GetGoodsRightsContrast',
  PostGoods,
)

interface RetentionQuery extends GoodsQuery {
  promoteScene: 'GOODS_RETAIN_POPUP_PROMOTE'
  goodsType: ChargeType
  rightsFlag: true
}
/** Fetches offers for users who are about to leave without buying. */
export const getPromoteGoods = method<RetentionQuery, {goodItems?: unknown} | null>(
  'vas.activity.GetGoodsRetainPopupPromote',
  PostGoods,
)
