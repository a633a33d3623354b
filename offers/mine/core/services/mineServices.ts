import {createMethod} from '../request'

/** Fetches the user's services, unparsed. An empty `chargeType` requests all kinds. */
export const getOverseaMyServiceList = createMethod<{chargeType: string}, {serviceList?: unknown}>(
  'vas.userentrance.GetMyVasServiceInfoNeutralization',
)

export interface CheapGoodsItem {
  symbol?: string
  /** Price per day. `getOverseaMyServiceOldMinPrice` returns it as `salePrice` instead. */
  dailySalePrice?: number | string
  salePrice?: number | string
}
interface CheapGoodsRequest {
  chargeType: string
  specKey: 'level'
  orderType: 'dailyPrice'
}
export const getOverseaMyServiceMinPrice = createMethod<CheapGoodsRequest, {cheapList?: unknown}>(
  'vas.goodsInfo.GetCheapGoods',
)
export const getOverseaMyServiceOldMinPrice = createMethod<CheapGoodsRequest, {cheapList?: unknown}>(
  'goods.info.GetCheapGoods',
)

/** Fetches the colors and images that the server defines for the cards. */
export const getOverseaMyServiceActivityResource = createMethod<object, {resourceMap?: unknown}>(
  'vas.manage.GetGeneralResourceByType',
)
