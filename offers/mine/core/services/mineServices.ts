import {method} from '../request'

/** The user's services, as sent; `chargeType` "" asks for all. */
export const getOverseaMyServiceList = method<{chargeType: string}, {serviceList?: unknown}>(
  'vas.userentrance.GetMyVasServiceInfoNeutralization',
)

export interface CheapGoodsItem {
  symbol?: string
  /** Of a day: in the newer method's answer, and in the older one's. */
  dailySalePrice?: number | string
  salePrice?: number | string
}
interface CheapGoodsRequest {
  chargeType: string
  specKey: 'level'
  orderType: 'dailyPrice'
}
export const getOverseaMyServiceMinPrice = method<CheapGoodsRequest, {cheapList?: unknown}>(
  'vas.goodsInfo.GetCheapGoods',
)
export const getOverseaMyServiceOldMinPrice = method<CheapGoodsRequest, {cheapList?: unknown}>(
  'goods.info.GetCheapGoods',
)

/** The server's own looks of the cards. */
export const getOverseaMyServiceActivityResource = method<object, {resourceMap?: unknown}>(
  'vas.manage.GetGeneralResourceByType',
)
